import { randomUUID } from 'node:crypto';
import { isOpen } from '@/domain/orders/order-status';
import type { HoldLine } from '@/domain/records/stock';
import type { Id, Instant } from '@/domain/records/vocabulary';
import { refuse } from '../world/refusal';
import type { MovementRow, OrderRow } from '../world/rows';
import type { World } from '../world/world';

/** How long new goods usually take when none are on their way. */
const SUPPLY_TIME = 3 * 24 * 3_600_000;

type Quantities = Map<Id, number>;

interface Line {
  product_id: Id;
  qty: number;
}

/** Adds up lines of the same product. */
export function quantities(lines: readonly Line[]): Quantities {
  const result: Quantities = new Map();
  for (const { product_id, qty } of lines) result.set(product_id, (result.get(product_id) ?? 0) + qty);
  return result;
}

export const onHand = (world: World, warehouse: Id, product: Id): number =>
  world.stock.get(`${warehouse} ${product}`)?.qty ?? 0;

/** A product with so many pieces or fewer needs attention. */
export const lowStock = (world: World): number => Number(world.settings.get('low_stock')?.value ?? 3);

/** Pieces of started orders and of transfers on offer: still in the warehouse, but spoken for. */
export function reservedIn(world: World, warehouse: Id): Quantities {
  const orders = world.orders.where((order) => order.fulfillment_warehouse_id === warehouse && isOpen(order));
  const transfers = world.peerTransfers.where(
    (transfer) =>
      transfer.kind === 'stock' &&
      (transfer.status === 'pending' || transfer.status === 'disputed') &&
      world.captains.get(transfer.sender_id)?.warehouse_id === warehouse,
  );
  return quantities([
    ...orders.flatMap((order) => order.order_items),
    ...transfers.flatMap((transfer) => transfer.items),
  ]);
}

/** Pieces that may still be promised, by product. */
export function availableIn(world: World, warehouse: Id): Quantities {
  const reserved = reservedIn(world, warehouse);
  return new Map(
    world.stock
      .where((count) => count.warehouse_id === warehouse)
      .map((count) => [count.product_id, Math.max(0, count.qty - (reserved.get(count.product_id) ?? 0))]),
  );
}

type Movement = Pick<MovementRow, 'kind' | 'qty'> & Partial<MovementRow>;

/** Changes what lies in a warehouse, and says why. */
export function moveStock(world: World, warehouse: Id, product: Id, movement: Movement) {
  const before = onHand(world, warehouse, product);
  const after = before + movement.qty;
  if (after < 0) throw refuse(`المخزون لا يكفي: ${world.products.get(product)?.name ?? product}`);
  const count = { warehouse_id: warehouse, product_id: product, qty: after };
  if (world.stock.get(`${warehouse} ${product}`)) world.stock.update(`${warehouse} ${product}`, count);
  else world.stock.insert(count);
  world.movements.insert({
    id: randomUUID(),
    warehouse_id: warehouse,
    product_id: product,
    created_at: world.clock.instant(),
    qty_before: before,
    qty_after: after,
    ...movement,
  });
}

/** The transfer on its way that brings a product. */
export function incoming(world: World, warehouse: Id, product: Id) {
  for (const transfer of world.warehouseTransfers.all()) {
    if (transfer.warehouse_id !== warehouse || transfer.status === 'completed') continue;
    const remaining = transfer.items.find((item) => item.product_id === product)?.remaining ?? 0;
    if (remaining > 0) return { transfer, remaining };
  }
}

/** A promise in whole hours: it stays the same from one read to the next. */
const usualSupply = (world: World): Instant =>
  `${world.clock.instant(SUPPLY_TIME).slice(0, '2000-01-01T00'.length)}:00:00.000Z`;

function holdLine(world: World, warehouse: Id, product: Id, needed: number, left: number): HoldLine {
  const coming = incoming(world, warehouse, product);
  return {
    product_id: product,
    name: world.products.get(product)?.name ?? '',
    state: left === 0 ? 'out' : 'short',
    short: needed - left,
    needed,
    incoming: coming?.remaining ?? 0,
    eta: coming?.transfer.expected_at ?? usualSupply(world),
    eta_basis: coming ? 'transit' : 'supply',
    transfer: coming
      ? { id: coming.transfer.id, transfer_no: coming.transfer.transfer_no, remaining: coming.remaining }
      : null,
  };
}

/** The new orders of a warehouse that it cannot cover after those that were placed before them. */
export function holdsIn(world: World, warehouse: Id): Map<Id, HoldLine[]> {
  const left = availableIn(world, warehouse);
  const waiting = world.orders
    .where(
      (order) =>
        order.status === 'assigned' &&
        !order.fulfillment_warehouse_id &&
        world.captains.get(order.captain_id)?.warehouse_id === warehouse,
    )
    .sort((a, b) => a.created_at.localeCompare(b.created_at) || a.order_no - b.order_no);

  const holds = new Map<Id, HoldLine[]>();
  for (const order of waiting) {
    const missing: HoldLine[] = [];
    for (const [product, needed] of quantities(order.order_items)) {
      const rest = left.get(product) ?? 0;
      if (rest < needed) missing.push(holdLine(world, warehouse, product, needed, rest));
      left.set(product, Math.max(0, rest - needed));
    }
    if (missing.length > 0) holds.set(order.id, missing);
  }
  return holds;
}

/** Refuses to promise an order pieces that others wait for or that are not there. */
export function assertCovered(world: World, warehouse: Id, order: Readonly<OrderRow>) {
  const available = availableIn(world, warehouse);
  const lacks = [...quantities(order.order_items)].some(
    ([product, qty]) => (available.get(product) ?? 0) < qty,
  );
  if (lacks || holdsIn(world, warehouse).has(order.id))
    throw refuse(`الطلب #${order.order_no} معلّق لنقص المخزون.`);
}
