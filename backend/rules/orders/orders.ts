/*
 * Moves an order through its states, from the start of a delivery through visits to delivered or
 * cancelled, and back to assigned when restored. Each transition checks the present state, gathers
 * the changed fields and ends in moveOrder, which writes the event and the row together. The
 * order's fulfillment warehouse marks where its pieces are held: it is set at the start, used at
 * delivery and cleared on restoring. Delivery also moves stock and books custody through the stock
 * and ledger rules.
 */
import { randomUUID } from 'node:crypto';
import { walletPaid } from '@/domain/orders/order-payment';
import { canRestore, isPrivate } from '@/domain/orders/order-rights';
import { isOpen, orderActionAllowed } from '@/domain/orders/order-status';
import type { OrderStatus } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { isShipping } from '@/domain/shipping/stages';
import { refuse } from '../../world/refusal';
import type { CaptainRow, OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { book, sum } from '../ledger';
import { assertCovered, moveStock, quantities } from '../stock';
import { finishFollowups } from './followups';

type Order = Readonly<OrderRow>;

export function ownOrder(world: World, captain: Readonly<CaptainRow>, id: Id): Order {
  const order = world.orders.get(id);
  // An order that doesn't exist gets the same refusal as one of another captain.
  if (order?.captain_id !== captain.id) throw refuse('هذا الطلب ليس ضمن طلباتك.');
  return order;
}

/**
 * The warehouse where the pieces are held goes before the captain's own. Null means that neither
 * is known, and stock is then neither checked nor moved.
 */
const warehouseOf = (world: World, order: Order): Id | null =>
  order.fulfillment_warehouse_id ?? world.captains.get(order.captain_id)?.warehouse_id ?? null;

export function addEvent(world: World, order: Order, status: OrderStatus, note: string | null = null) {
  world.orderEvents.insert({
    id: randomUUID(),
    order_id: order.id,
    status,
    created_at: world.clock.instant(),
    note,
  });
}

/**
 * The changes are spread last, so they win over the status and time set here. Callers must have
 * checked that the move is allowed, as this doesn't.
 */
export function moveOrder(
  world: World,
  order: Order,
  status: OrderStatus,
  changes: Partial<OrderRow> = {},
  note: string | null = null,
): Order {
  addEvent(world, order, status, note);
  return world.orders.update(order.id, { status, status_at: world.clock.instant(), ...changes });
}

export const captainNote = (world: World, note: string | null): Partial<OrderRow> => ({
  captain_note: note,
  captain_note_at: world.clock.instant(),
});

/** A final note replaces the captain's earlier one; without one the earlier note stays. */
const lastNote = (world: World, note: string | null): Partial<OrderRow> =>
  note === null ? {} : captainNote(world, note);

/** Puts the pieces of the order aside in the captain's warehouse. */
export function reserve(world: World, order: Order): Partial<OrderRow> {
  // The pieces are held already, so starting again neither checks nor promises them a second time.
  if (order.fulfillment_warehouse_id) return {};
  const warehouse = warehouseOf(world, order);
  if (warehouse) assertCovered(world, warehouse, order);
  // Only returns the change: the hold exists once the caller has written it to the order.
  return { fulfillment_warehouse_id: warehouse };
}

/** One that is under way already takes another note. */
export function startDelivery(world: World, order: Order, note: string | null): Order {
  if (!isOpen(order) || isShipping(order)) throw refuse('لا يمكن بدء توصيل هذا الطلب من حالته الآن.');
  // The argument with reserve is worked out before moveOrder runs, so a shortage throws before an
  // event or a change is written.
  return moveOrder(
    world,
    order,
    'in_delivery',
    { ...reserve(world, order), ...captainNote(world, note) },
    note,
  );
}

export function reportVisit(
  world: World,
  order: Order,
  status: 'no_answer' | 'closed' | 'other',
  note: string | null,
): Order {
  if (!isOpen(order) || isShipping(order)) throw refuse('لا يمكن تغيير حالة هذا الطلب الآن.');
  // The warehouse isn't touched, so the pieces stay held for the next visit.
  return moveOrder(world, order, status, captainNote(world, note), note);
}

/** What a delivered order puts on the captain's custody: the price of the goods. */
export function owedAmount(order: Order): number {
  // A wallet-paid order puts nothing on custody. A private sale counts the list price, so the
  // captain's own profit stays out: 2 pieces listed at 60,000 and sold at 65,000 owe 120,000.
  if (walletPaid(order)) return 0;
  if (!isPrivate(order)) return sum([order.items_total]);
  return sum(order.order_items.map((item) => Number(item.list_price) * item.qty));
}

function bookDelivery(world: World, order: Order) {
  const reference = { order_id: order.id, order_no: order.order_no, party: order.customer_name };
  if (!walletPaid(order)) {
    book(world, order.captain_id, {
      kind: 'collection',
      amount: owedAmount(order),
      why: `تسليم الطلب #${order.order_no}`,
      scope: isShipping(order) ? 'shipping' : null,
      ...reference,
    });
    return;
  }
  const fee = sum([order.delivery_fee]);
  // A free delivery leaves no movement and no payment behind.
  if (fee === 0) return;
  const why = `أجرة توصيل الطلب #${order.order_no} المدفوع من الرصيد`;
  // The fee lowers the custody, so it is negative in the ledger, while the payment below records
  // the same sum as positive.
  book(world, order.captain_id, { kind: 'wallet_delivery_fee', amount: -fee, why, ...reference });
  world.payments.insert({
    id: randomUUID(),
    captain_id: order.captain_id,
    created_at: world.clock.instant(),
    amount: fee,
    note: why,
    kind: 'wallet_fee',
  });
}

/** The goods leave the warehouse and their price goes onto the captain's custody, once. */
export function completeDelivery(
  world: World,
  order: Order,
  note: string | null,
  changes: Partial<OrderRow> = {},
): Order {
  const warehouse = warehouseOf(world, order);
  // Only an order that holds nothing yet needs this check. One that was started has its pieces put
  // aside already.
  if (!order.fulfillment_warehouse_id && warehouse) assertCovered(world, warehouse, order);
  // Each product is moved once with its whole quantity, even if several lines of the order name
  // it.
  if (warehouse)
    for (const [product, qty] of quantities(order.order_items))
      moveStock(world, warehouse, product, { kind: 'sale', qty: -qty, order_no: order.order_no });
  bookDelivery(world, order);
  // Nothing is left to arrange after a delivery, so open calls and postponements are closed.
  finishFollowups(world, order.id, 'call', 'postpone');
  return moveOrder(
    world,
    order,
    'delivered',
    {
      delivered_at: world.clock.instant(),
      fulfillment_warehouse_id: warehouse,
      ...lastNote(world, note),
      ...changes,
    },
    note,
  );
}

export function deliver(world: World, order: Order, note: string | null): Order {
  if (!isOpen(order) || isShipping(order)) throw refuse('لا يمكن تسليم هذا الطلب من حالته الآن.');
  // This comes after the general check so that an order still open but not started gets its own
  // message.
  if (!orderActionAllowed(order, 'delivered')) throw refuse('ابدأ التوصيل أولًا لتحديد مصدر المنتجات.');
  return completeDelivery(world, order, note);
}

export function cancel(world: World, order: Order, note: string | null): Order {
  // A shipped order can still be cancelled before or after this status, as long as it is open;
  // while it is in delivery the refusal applies.
  const withCarrier = isShipping(order) && order.status === 'in_delivery';
  if (!isOpen(order) || withCarrier) throw refuse('لا يمكن إلغاء هذا الطلب من حالته الآن.');
  finishFollowups(world, order.id, 'call', 'postpone');
  // The warehouse stays on the order as a record, and the cancelled status is what frees the
  // pieces.
  return moveOrder(world, order, 'cancelled', lastNote(world, note), note);
}

export function restore(world: World, order: Order, note: string | null): Order {
  // An order cancelled because it was reassigned is refused like one that was never cancelled.
  if (order.status !== 'cancelled' || order.shipping_stage === 'reassigned')
    throw refuse('لا يُسترجع إلا طلب ملغى.');
  if (!canRestore(order)) throw refuse('إعادة فتح هذا الطلب تحتاج مراجعة الإدارة.');
  // Clearing the warehouse makes the next start reserve again, since the freed pieces may have
  // gone to other orders meanwhile.
  return moveOrder(
    world,
    order,
    'assigned',
    { restored_at: world.clock.instant(), fulfillment_warehouse_id: null, ...captainNote(world, null) },
    note,
  );
}
