/*
 * Lets a captain offer an order to another captain of the same governorate, who accepts or refuses
 * it. An offer stays pending until decideHandoff closes it, and only acceptance moves the order.
 * pendingHandoff checks that the captain stands on the right side of a pending offer, so it
 * belongs before any decision. The workbench gathers the offers in both directions and the edits
 * that wait for a price.
 */
import { canHandOff } from '@/domain/orders/order-rights';
import { isOpen } from '@/domain/orders/order-status';
import type { HandoffCandidate, IncomingHandoff, OutgoingHandoff, Workbench } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { refuse } from '../../world/refusal';
import type { CaptainRow, HandoffRow, OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { notify } from '../notices';
import { finishFollowups } from './followups';
import { captainNote, moveOrder } from './orders';
import { isAtCarrier } from './parcels';

type Captain = Readonly<CaptainRow>;
type Handoff = Readonly<HandoffRow>;

/** The other active captains of the governorate. */
export const colleagues = (world: World, captain: Captain): Captain[] =>
  world.captains.where(
    (other) => other.id !== captain.id && other.active && other.province_id === captain.province_id,
  );

export function handoffCandidates(
  world: World,
  captain: Captain,
  order: Readonly<OrderRow>,
): HandoffCandidate[] {
  // Captains who cover the order's area come first, and within each group those with fewer open
  // orders. One who covers it with 7 open orders stands before one who doesn't with 0.
  return colleagues(world, captain)
    .map((other) => ({
      id: other.id,
      name: other.name,
      phone: other.phone,
      covers_area: other.area_ids.some((area) => area === order.area_id),
      same_warehouse: other.warehouse_id === captain.warehouse_id,
      open_orders: world.orders.where((one) => one.captain_id === other.id && isOpen(one)).length,
      warehouse: (other.warehouse_id && world.warehouses.get(other.warehouse_id)?.name) || null,
    }))
    .sort((a, b) => Number(b.covers_area) - Number(a.covers_area) || a.open_orders - b.open_orders);
}

export function offerHandoff(
  world: World,
  captain: Captain,
  order: Readonly<OrderRow>,
  offer: { id: Id; to: Id; note: string | null },
) {
  if (!canHandOff(order) || isAtCarrier(order)) throw refuse('لا يمكن تحويل هذا الطلب الآن.');
  // The receiver is looked up among the colleagues again, so an inactive captain, one of another
  // province or the sender is refused whatever id was sent.
  if (!colleagues(world, captain).some((other) => other.id === offer.to))
    throw refuse('هذا الكابتن لا يستقبل طلبات محافظتك.');
  // An order has at most one pending offer, so two captains can't both accept it.
  if (world.handoffs.find((one) => one.order_id === order.id && one.status === 'pending'))
    throw refuse('الطلب معروض على كابتن آخر وينتظر رده.');
  world.handoffs.insert({
    id: offer.id,
    order_id: order.id,
    from_id: captain.id,
    to_id: offer.to,
    status: 'pending',
    note: offer.note,
  });
  notify(world, offer.to, {
    kind: 'order_assigned',
    title: 'طلب معروض عليك',
    body: `الطلب #${order.order_no} · من ${captain.name}`,
  });
}

/**
 * The side names the end of the offer at which the captain must stand: to_id for the one who
 * receives it, from_id for the one who made it.
 */
export function pendingHandoff(world: World, id: Id, side: 'from_id' | 'to_id', captain: Captain): Handoff {
  const handoff = world.handoffs.get(id);
  // A missing offer, one of other captains and one already decided all get the same refusal.
  if (handoff?.[side] !== captain.id || handoff.status !== 'pending') throw refuse('هذا العرض لم يعد قائماً.');
  return handoff;
}

export function decideHandoff(world: World, handoff: Handoff, accept: boolean) {
  const order = world.orders.get(handoff.order_id);
  const receiver = world.captains.get(handoff.to_id);
  if (!order || !receiver) throw refuse('هذا العرض لم يعد قائماً.');
  world.handoffs.update(handoff.id, { status: accept ? 'accepted' : 'refused' });
  notify(world, handoff.from_id, {
    kind: 'status',
    title: accept ? 'قُبل تحويل الطلب' : 'رُفض تحويل الطلب',
    body: `${receiver.name} · الطلب #${order.order_no}`,
  });
  // A refusal ends here: the order stays with the sender, who may offer it again because nothing
  // is pending any more.
  if (!accept) return;

  if (!isOpen(order)) throw refuse('الطلب لم يعد قابلاً للتحويل.');
  // Calls and postponements arranged by the former captain end with the handoff, so the new one
  // starts without them.
  finishFollowups(world, order.id, 'call', 'postpone');
  // The goods stay promised only while they lie in the new captain's warehouse too.
  const sameWarehouse = order.fulfillment_warehouse_id === receiver.warehouse_id;
  // The order goes back to assigned, without the former captain's note and arrival time. Clearing
  // the warehouse matters because reserve skips an order that already has one: with null, the next
  // start of delivery checks the new captain's stock. An order held in warehouse A keeps its hold
  // if the receiver also works from A, and loses it if they work from B.
  moveOrder(world, order, 'assigned', {
    captain_id: receiver.id,
    fulfillment_warehouse_id: sameWarehouse ? order.fulfillment_warehouse_id : null,
    captain_eta: null,
    ...captainNote(world, null),
  });
}

/**
 * Returns a list so that flatMap in workbench can drop an offer whose order or sender no longer
 * exists.
 */
function incoming(world: World, handoff: Handoff): IncomingHandoff[] {
  const order = world.orders.get(handoff.order_id);
  const from = world.captains.get(handoff.from_id);
  if (!order || !from) return [];
  return [
    {
      id: handoff.id,
      order_no: order.order_no,
      from: from.name,
      from_phone: from.phone,
      total: order.total,
      governorate: order.governorate,
      area: (order.area_id && world.areas.get(order.area_id)?.name) || null,
      address: order.customer_address,
      pieces: order.order_items.reduce((pieces, item) => pieces + item.qty, 0),
      items: order.order_items.map((item) => ({ name: item.products?.name ?? '', qty: item.qty })),
      note: handoff.note,
    },
  ];
}

/**
 * Unlike an incoming offer, this one is kept even if the other captain can't be found, with a
 * blank name.
 */
const outgoing = (world: World, handoff: Handoff): OutgoingHandoff => ({
  id: handoff.id,
  order_id: handoff.order_id,
  status: handoff.status,
  to: world.captains.get(handoff.to_id)?.name ?? '',
  note: handoff.note,
});

/**
 * Edits are matched by the order's present captain, so a waiting edit moves along with a
 * handed-over order. Their lines are cut down to name and quantity.
 */
export function workbench(world: World, captain: Captain): Workbench {
  return {
    incoming: world.handoffs
      .where((one) => one.to_id === captain.id && one.status === 'pending')
      .flatMap((one) => incoming(world, one)),
    outgoing: world.handoffs
      .where((one) => one.from_id === captain.id && one.status === 'pending')
      .map((one) => outgoing(world, one)),
    edits: world.pendingEdits
      .where((edit) => world.orders.get(edit.order_id)?.captain_id === captain.id)
      .map(({ id, order_id, items }) => ({
        id,
        order_id,
        items: items.map(({ name, qty }) => ({ name, qty })),
      })),
  };
}
