/*
 * Turns the orders into a board of sections and shows it, with the carrier stock as a second view
 * and two panels over either. Each render runs the same path: keep the shipping orders, narrow
 * them by search, group them with the due times, then turn the groups into rows by the views and
 * filters. Search, views, panel and the stock switch are state here; orders, due times and
 * reminders belong to the caller. Both reminder paths, from a card or the guided flow, end in
 * onRemind.
 */
import { type ReactNode, useState } from 'react';
import type { ShippingCompanies, ShippingDueState } from '@/contract/shipping-due';
import type { RefreshBinding } from '@/core/refresh-binding';
import type { Area, Province } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { groupShippingOrders, type ShippingSectionKey } from '@/domain/shipping/board';
import type { ReassignMatches } from '@/domain/shipping/reassign';
import { isShipping } from '@/domain/shipping/stages';
import type { CardShipping } from '@/orders/card/card-inputs';
import { useBack } from '@/platform/back';
import { clock } from '@/platform/clock';
import { ShippingStock } from '@/shipping/carrier-stock/shipping-stock';
import { DirectionalSwap } from '@/shipping/switcher/directional-swap';
import { BoardHeader } from './board-header';
import { BoardList } from './board-list';
import { boardRows, type SectionViews } from './board-rows';
import { activeParcels, awaitsDueTimes } from './board-summary';
import { cardShipping } from './card-shipping';
import { FollowCompany } from './carriers/follow-company';
import { NoParcels, NothingFound, SortingParcels } from './empty-board';
import { findParcels } from './find-parcels';
import { RemindFlow } from './reminders/remind-flow';
import { openReminder, parcelFacts } from './reminders/reminders';
import { shippingUrgent } from './shipping-urgent';

export interface ShippingSectionProps {
  orders: readonly Order[];
  due: ShippingDueState;
  companies: ShippingCompanies;
  /** The calling code of local phone numbers; empty when the server has none. */
  country: string;
  /** The captain's own reminder; empty for the usual one. */
  template: string;
  /** The orders whose customers were reminded today. */
  reminded: ReadonlySet<Id>;
  matches: ReassignMatches;
  areas: readonly Area[];
  provinces: readonly Province[];
  /**
   * Blocks the guided reminders with a message, and is handed on to the stock, the header and the
   * check for due times.
   */
  readonly: boolean;
  refresh: RefreshBinding;
  /**
   * The caller draws the card; this component adds the shipping part to it.
   */
  renderCard: (order: Order, shipping: CardShipping) => ReactNode;
  /** The customer was reminded just now. */
  onRemind: (order: Order) => void;
  onReassign: (order: Order) => void;
  onOpenShipping: (order: Order) => void;
  onOpenOrder: (id: Id) => void;
  onError: (text: string) => void;
}

/**
 * One state for both panels, so they can't be open together. The reminder panel carries its own
 * queue, because the list of pickups is computed anew on each render and could shift under the
 * flow's position.
 */
type Panel = { kind: 'remind'; queue: readonly Order[] } | { kind: 'follow' };

/** All orders that a carrier takes, by what is to be done next. */
export function ShippingSection(props: ShippingSectionProps) {
  const { due, companies, reminded, matches, areas, provinces, readonly } = props;
  const { renderCard, onError, onRemind, onReassign } = props;
  // React calls the function once, on the first render, so the filters for today and the last 7
  // days keep measuring from that one moment.
  const [now] = useState(clock.now);
  const [search, setSearch] = useState('');
  // Kept by section key. A change is merged into the section's earlier view, so setting one part
  // leaves its other parts and the other sections alone.
  const [views, setViews] = useState<SectionViews>({});
  const [showsStock, setShowsStock] = useState(false);
  const [panel, setPanel] = useState<Panel | null>(null);
  useBack('screen', showsStock ? () => setShowsStock(false) : null);

  // Taken before the search: the header's figures and the choice of empty view rest on all
  // parcels, while the sections hold just those found.
  const parcels = props.orders.filter(isShipping);
  const board = groupShippingOrders(findParcels(parcels, search, companies), due.map);
  // Turns the companies into plain names by id, the form in which the section filters look up
  // their labels.
  const names = Object.fromEntries(Object.values(companies).map(({ id, name }) => [id, name]));
  const context = { due: due.map, reminded, matches, areas, provinces, now, companies: names };
  // A section the board doesn't have gives an empty list, so callers need no check.
  const ordersIn = (key: 'pickup_due' | 'return_due') =>
    board.sections.find((section) => section.key === key)?.orders ?? [];
  // Narrowed by the search but not by the section's filters, as those come in only with the rows.
  // Reminding all therefore covers everyone found, even those a chip hides.
  const pickups = ordersIn('pickup_due');

  const isWaiting = awaitsDueTimes(parcels, due, readonly);
  // No rows are built during the wait, which brings up the empty view; the order of its tests then
  // matters, as "no parcels" must win over "sorting", and "sorting" over "nothing found".
  const rows = isWaiting ? [] : boardRows(board, views, context, search.trim() !== '');

  const facts = parcelFacts({ due: due.map, companies, country: props.country, template: props.template });
  // Reports the reminder only once the chat link was opened; after a failure the order stays
  // unmarked and onError has told why.
  const remind = async (order: Order) => {
    if (await openReminder(facts.linkFor(order), onError)) onRemind(order);
  };
  // The card gets a reminder action only in the pickup section and with a phone number on the
  // order; elsewhere it is undefined.
  const renderOrder = (order: Order, section: ShippingSectionKey, place: number) =>
    renderCard(order, {
      ...cardShipping(order, place, { facts, due: due.map, matches, reminded }),
      onReassign,
      onRemind: section === 'pickup_due' && order.customer_phone ? remind : undefined,
    });

  // Customers already reminded stay in the queue, and the flow starts at the first who wasn't. Of
  // 5 pickups with 1 lacking a number and 2 others reminded, the queue holds 4 while the list is
  // told that 2 are waiting.
  const openReminders = () =>
    readonly
      ? onError('التذكير يحتاج اتصالاً')
      : setPanel({ kind: 'remind', queue: pickups.filter((order) => order.customer_phone) });
  const closePanel = () => setPanel(null);

  return (
    <>
      <DirectionalSwap flex index={showsStock ? 1 : 0}>
        {showsStock ? (
          <ShippingStock
            readonly={readonly}
            onBack={() => setShowsStock(false)}
            onOpenOrder={props.onOpenOrder}
          />
        ) : (
          <BoardList
            rows={rows}
            waiting={pickups.filter((order) => order.customer_phone && !reminded.has(order.id)).length}
            pickups={pickups.length}
            refresh={{
              refreshing: props.refresh.refreshing,
              // Pulling reloads the orders and the due times together, since the sections depend
              // on both; the spinner follows the caller's refresh alone.
              onRefresh() {
                props.refresh.onRefresh();
                due.refresh();
              },
            }}
            header={
              <BoardHeader
                total={parcels.length}
                active={activeParcels(parcels)}
                urgent={shippingUrgent(parcels, due.map)}
                search={search}
                readonly={readonly}
                due={due}
                onSearch={setSearch}
                onStock={() => setShowsStock(true)}
              />
            }
            empty={
              parcels.length === 0 ? (
                <NoParcels onStock={() => setShowsStock(true)} />
              ) : isWaiting ? (
                <SortingParcels />
              ) : (
                <NothingFound onClear={() => setSearch('')} />
              )
            }
            renderOrder={renderOrder}
            onView={(section, change) =>
              setViews((before) => ({ ...before, [section]: { ...before[section], ...change } }))
            }
            onRemindAll={openReminders}
            onFollow={() => setPanel({ kind: 'follow' })}
          />
        )}
      </DirectionalSwap>
      {panel?.kind === 'remind' && (
        <RemindFlow
          queue={panel.queue}
          reminded={reminded}
          facts={facts}
          onMark={onRemind}
          onClose={closePanel}
          onError={onError}
        />
      )}
      {panel?.kind === 'follow' && (
        <FollowCompany
          rows={ordersIn('return_due')}
          facts={facts}
          onOpen={(order) => {
            // The panel stays up until its state is cleared, so it is closed here before the
            // order's shipping is opened.
            closePanel();
            props.onOpenShipping(order);
          }}
          onClose={closePanel}
          onError={onError}
        />
      )}
    </>
  );
}
