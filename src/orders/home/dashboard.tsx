/*
 * Lays out the captain's home screen from one snapshot. dayOf turns the snapshot and the current
 * time into a queue, counts and stock alerts; from these come the rows that need action and then
 * the sections that rise in one after another. An entry that does not apply is false and is
 * filtered out, so the entrance has no gaps in its timing. Taps leave through the callbacks, and
 * the component changes none of the data itself.
 */
import { Fragment, type ReactNode, useDeferredValue, useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import type { FollowupCounts } from '@/contract/host-lists';
import type { StatusChip } from '@/contract/host-state';
import type { RefreshBinding } from '@/core/refresh-binding';
import type { Order, OrderStatus } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import { Button } from '@/ui/controls/button';
import { useNow } from '@/ui/hooks/use-now';
import { Pull } from '@/ui/lists/pull';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { dayOf, hasFollowups, isUrgent, preparedPercent } from './day';
import { Rise } from './motion/rise';
import { CalmCard, CalmLine } from './sections/calm';
import { Custody } from './sections/custody';
import { DayPulse } from './sections/day-pulse';
import { Greeting } from './sections/greeting';
import { FollowupRow, NeedsAction, PreparationRow, StockRow } from './sections/needs-action';
import { NextOrder } from './sections/next-order';
import { NextUp } from './sections/next-up';
import { StatusTiles } from './sections/status-tiles';

interface DashboardProps {
  data: CaptainSnapshot;
  /** What is left to pack, and the whole of it, in the unit that the captain counts in. */
  remaining: number;
  /**
   * At 0 there was nothing to pack, so the button for the finished basket stays hidden.
   */
  preparationTotal: number;
  hideBalance: boolean;
  followups?: FollowupCounts;
  refresh: RefreshBinding;
  /** The host's own cards, under the greeting. */
  top?: ReactNode;
  onOrders: (tab: StatusChip) => void;
  onFollowups?: (tab: StatusChip) => void;
  onStock?: (filter: 'out' | 'low') => void;
  onBasket: () => void;
  onAccount: () => void;
  onOrder: (order: Order) => void;
  onAction?: (order: Order, status: OrderStatus) => void;
}

/** The entrance plays once in each run of the application. */
let hasPlayed = false;

/**
 * The answer is fixed in the state initialiser, so it holds for as long as the screen is mounted.
 * The flag is raised in an effect, which keeps the render free of side effects; a later mount
 * finds it raised and gets false. A first mount with motion off uses up the entrance as well.
 */
function useFirstEntrance(): boolean {
  const motion = useMotion();
  const [play] = useState(() => motion && !hasPlayed);
  useEffect(() => {
    hasPlayed = true;
  }, []);
  return play;
}

/** The captain's day in two seconds of looking: what is next, what to collect, what needs them, how far along. */
export function Dashboard(props: DashboardProps) {
  const { data, remaining, preparationTotal, hideBalance, followups, refresh, top } = props;
  const { onOrders, onFollowups, onStock, onBasket, onAccount, onOrder, onAction } = props;
  const { s } = useTheme();
  const play = useFirstEntrance();
  const now = useNow();
  const day = dayOf(data, now);
  // What lies below the next order follows as soon as the screen stands.
  const isWhole = useDeferredValue(true, false);
  const { settings, captain, balance } = data;
  const currency = settings.currency ?? '';
  // Undefined when the queue is empty; the main section and the calm line both depend on that.
  const [next] = day.queue;
  // Needs orders in delivery as well as something left to pack. The preparation row shows when
  // this is true and the basket button at the bottom when it is false, so the two never appear
  // together.
  const isPreparing = day.inDelivery > 0 && remaining > 0;

  // The rows keep this order on screen. A tap leads to the more pressing half of its subject:
  // follow-ups open "followup" if something is due or late and "postponed" otherwise, and stock
  // opens "out" if anything has run out and "low" otherwise. With 1 product out and 5 low, the tap
  // opens "out".
  const actions = [
    hasFollowups(followups) && (
      <FollowupRow
        key="followups"
        counts={followups}
        play={play}
        onPress={() => onFollowups?.(isUrgent(followups) ? 'followup' : 'postponed')}
      />
    ),
    isPreparing && (
      <PreparationRow
        key="preparation"
        percent={preparedPercent(remaining, preparationTotal)}
        orders={day.inDelivery}
        play={play}
        onPress={onBasket}
      />
    ),
    day.out.length + day.low.length > 0 && (
      <StockRow
        key="stock"
        out={day.out}
        low={day.low}
        onPress={() => onStock?.(day.out.length > 0 ? 'out' : 'low')}
      />
    ),
  ].filter((row) => row !== false);

  const sender = {
    captain: captain.name,
    business: settings.business_name ?? '',
    currency,
    country: settings.phone_country ?? '',
  };
  // A row alone does not make the section urgent. Stock that has run out does, and so do
  // follow-ups that are due or late; low stock, or follow-ups counted just for today, do not.
  const isRed = day.out.length > 0 || (hasFollowups(followups) && isUrgent(followups));
  // There are three outcomes: the next order's card, the calm card when there is neither an order
  // nor an action, and false when there are actions but no order. In the last case the filter
  // below drops it and the actions move up to first place.
  const main = next ? (
    <NextOrder
      key="main"
      order={next}
      queued={day.queue.length}
      sender={sender}
      onOpen={() => onOrder(next)}
      onAction={onAction && ((status) => onAction(next, status))}
    />
  ) : (
    actions.length === 0 && <CalmCard key="main" play={play} />
  );
  // The keys do more than identify the elements for React: the render looks for "actions" to place
  // the calm line after it when no order is next. The queue's own section needs at least two
  // orders, since the first already has the main card.
  const rising = [
    main,
    actions.length > 0 && <NeedsAction key="actions" isUrgent={isRed} rows={actions} />,
    day.queue.length > 1 && (
      <NextUp
        key="next-up"
        queue={day.queue}
        currency={currency}
        onOrder={onOrder}
        onAll={() => onOrders('in_delivery')}
      />
    ),
    <StatusTiles key="tiles" day={day} onOrders={onOrders} />,
    <Custody
      key="custody"
      balance={Number(balance?.balance ?? 0)}
      currency={currency}
      hideBalance={hideBalance}
      onPress={onAccount}
    />,
  ].filter((section) => section !== false);

  // The first render draws just one of the rising sections; the others join when the deferred
  // isWhole turns true. Their places go on from the greeting at 0 and the pulse at 1, so the first
  // section has index 2, which Rise turns into a delay of 2 × 55 = 110.
  return (
    <Pull refresh={refresh}>
      <ScrollView testID="dashboard-screen" contentContainerStyle={s.content}>
        <Rise index={0} play={play}>
          <Greeting name={captain.name} now={now} />
        </Rise>
        {top}
        <Rise index={1} play={play}>
          <DayPulse
            day={day}
            currency={currency}
            hideBalance={hideBalance}
            play={play}
            onPress={() => onOrders('in_delivery')}
          />
        </Rise>
        {rising.slice(0, isWhole ? rising.length : 1).map((section, index) => (
          <Fragment key={section.key}>
            <Rise index={index + 2} play={play}>
              {section}
            </Rise>
            {section.key === 'actions' && !next && <CalmLine />}
          </Fragment>
        ))}
        {preparationTotal > 0 && !isPreparing && (
          <Button outline icon="checkc" label="سلة المنتجات · جاهزة" onPress={onBasket} />
        )}
      </ScrollView>
    </Pull>
  );
}
