import type { Host } from '@/contract/host';
import type { Order } from '@/domain/records/order';
import { useNewest } from '@/kit/drafts/use-newest';
import type { OrderCardProps, OrderOps } from '@/orders/card/card-inputs';

type Actions = Pick<OrderCardProps, Extract<keyof OrderCardProps, `on${string}`>>;

/** The same functions through every refresh. */
function useActions({ readonly, operations, holdMap, changeStatus, resume, openSheet, show }: Host): Actions {
  const hasFollowups = operations !== undefined;
  const holds = useNewest(holdMap);

  const always: Actions = {
    onAction: (order, status) => changeStatus(order, status),
    onDetail: (order) => openSheet({ kind: 'details', order }),
    onStatus: (order) => openSheet({ kind: 'status', order }),
    onHandoff: (order) => openSheet({ kind: 'handoff', order }),
    onEdit: (order) => openSheet({ kind: 'edit', order }),
    onHold: (order) => openSheet({ kind: 'hold', order, hold: holds.current.get(order.id) }),
    onError: (text) => show(text, true),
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

/**
 * What the card of an order is given. The function stays the same until something that cards show has changed, so
 * that the list leaves its rows alone until then.
 */
export function useOrderCards(host: Host): (order: Order) => OrderCardProps {
  const { snapshot, currency, business, busy, readonly, changingId, operations, now } = host;
  const { followupMap, revisionMap, decisionMap, areaMap, holdMap } = host;
  const { captain, settings, prices } = snapshot;
  const actions = useActions(host);

  const followupOf = ({ id, area_id }: Order): OrderOps => ({
    ...followupMap[id],
    revision: revisionMap.get(id),
    decision: decisionMap.get(id),
    area: areaMap.get(area_id ?? '')?.name,
    province: areaMap.get(area_id ?? '')?.province,
    now,
  });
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
    ops: operations && followupOf(order),
    hold: holdMap.get(order.id),
  });
}
