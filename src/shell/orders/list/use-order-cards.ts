import type { Host } from '@/contract/host';
import type { Order } from '@/domain/records/order';
import { useNewest } from '@/kit/drafts/use-newest';
import type { OrderCardProps, OrderOps } from '@/orders/card/card-inputs';

type Actions = Pick<OrderCardProps, Extract<keyof OrderCardProps, `on${string}`>>;

/**
 * What every card is given, and all that the card of a parcel needs. The functions stay the same through every
 * refresh, and `cardOf` until something that cards show has changed, so that a list leaves its rows alone until then.
 */
export function usePlainCards(host: Host): (order: Order) => OrderCardProps {
  // By itself the compiler takes a function that calls no hooks for an ordinary one, and every card would draw anew.
  'use memo';
  const { snapshot, currency, business, busy, readonly, changingId, changeStatus, openSheet, show } = host;
  const { captain, settings, prices } = snapshot;
  const actions: Actions = {
    onAction: (order, status) => changeStatus(order, status),
    onDetail: (order) => openSheet({ kind: 'details', order }),
    onStatus: (order) => openSheet({ kind: 'status', order }),
    onError: (text) => show(text, true),
  };
  return (order) => ({
    ...actions,
    order,
    currency,
    business,
    captain: captain.name,
    country: settings.phone_country ?? '',
    requests: prices,
    changing: order.id === changingId,
    actionsDisabled: busy || readonly || changingId !== null,
  });
}

/** What only the orders have that the captain delivers. */
function useActions({ readonly, operations, holdMap, resume, openSheet }: Host): Partial<Actions> {
  const hasFollowups = operations !== undefined;
  const holds = useNewest(holdMap);

  const always: Partial<Actions> = {
    onHandoff: (order) => openSheet({ kind: 'handoff', order }),
    onEdit: (order) => openSheet({ kind: 'edit', order }),
    onHold: (order) => openSheet({ kind: 'hold', order, hold: holds.current.get(order.id) }),
  };
  const followup: Partial<Actions> = hasFollowups
    ? { onOps: (kind, order) => (kind === 'resume' ? void resume(order) : openSheet({ kind, order })) }
    : {};
  const changing: Partial<Actions> = readonly
    ? {}
    : {
        onPlan: (order) => openSheet({ kind: 'plan', order, start: false }),
        onPayment: (action, order) =>
          openSheet({ kind: action === 'confirm' ? 'payment' : 'payment-method', order }),
      };
  return { ...always, ...followup, ...changing };
}

/** What the card of an order is given that the captain delivers. */
export function useOrderCards(host: Host): (order: Order) => OrderCardProps {
  const { operations, now, followupMap, revisionMap, decisionMap, areaMap, holdMap } = host;
  const cardOf = usePlainCards(host);
  const actions = useActions(host);
  const today = new Date(now).setHours(0, 0, 0, 0);

  const followupOf = ({ id, area_id, captain_eta }: Order): OrderOps => ({
    ...followupMap[id],
    revision: revisionMap.get(id),
    decision: decisionMap.get(id),
    area: areaMap.get(area_id ?? '')?.name,
    province: areaMap.get(area_id ?? '')?.province,
    // Most cards show no more of the clock than the day: they need not be drawn again whenever it ticks.
    now: captain_eta || followupMap[id] ? now : today,
  });
  return (order) => ({
    ...cardOf(order),
    ...actions,
    ops: operations && followupOf(order),
    hold: holdMap.get(order.id),
  });
}
