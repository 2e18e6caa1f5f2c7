/*
 * Feeds the shipping board from the host: the orders, what the board needs to know about them, and
 * what each press leads to. The cards get the plain props only, without the functions and the
 * `ops` of orders that the captain delivers. The one thing saved from here is the mark that a
 * customer was reminded.
 */
import type { Host } from '@/contract/host';
import { damascusDay } from '@/domain/damascus';
import type { Order } from '@/domain/records/order';
import { markReminded } from '@/domain/shipping/pickup-reminders';
import { useNewest } from '@/kit/drafts/use-newest';
import { clock } from '@/platform/clock';
import { ShippingSection } from '@/shipping/board/shipping-section';
import { SteadyCard } from './list/steady-card';
import { usePlainCards } from './list/use-order-cards';

/** The orders that a carrier takes. */
export function ShippingList({ host }: { host: Host }) {
  const { prefs, operations, openSheet, show } = host;
  const { savePreferences } = host.store;
  const cardOf = usePlainCards(host);
  // A customer may have been reminded while the phone was opening the chat with another.
  const reminders = useNewest(prefs.pickupReminded);

  // Adds to the newest marks at the time of the press, because the whole value is saved: starting
  // from an older one would lose a mark made in between. If the save fails, the error is dropped
  // without a message.
  const markReminder = ({ id }: Order) => {
    const pickupReminded = markReminded(reminders.current, damascusDay(clock.now()), id);
    savePreferences({ pickupReminded }).catch(() => undefined);
  };

  // Where the board and `cardOf` set the same prop of a card, the board wins, as its props are
  // spread last. Until there are `operations`, the board gets empty lists of areas and provinces.
  return (
    <ShippingSection
      orders={host.allOrders}
      due={host.due}
      companies={host.companies}
      country={host.snapshot.settings.phone_country ?? ''}
      template={prefs.pickupReminderTemplate}
      reminded={host.remindedSet}
      matches={host.reassignMatches}
      areas={operations?.areas ?? []}
      provinces={operations?.provinces ?? []}
      readonly={host.readonly}
      refresh={host.refresh}
      renderCard={(order, shipping) => <SteadyCard {...cardOf(order)} {...shipping} />}
      onRemind={markReminder}
      onReassign={(order) => openSheet({ kind: 'reassign', order })}
      onOpenShipping={(order) => openSheet({ kind: 'shipping', order })}
      onOpenOrder={(id) => void host.openOrder(id)}
      onError={(text) => show(text, true)}
    />
  );
}
