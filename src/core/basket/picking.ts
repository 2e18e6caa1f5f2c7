import { arabicOrder } from '@/domain/collation';
import type { Order, OrderItem } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';

/** What is packed of an order item, and the product it was when it was packed. */
export interface PreparedMark {
  product: string;
  quantity: number;
}

/** The marks by order item. */
export type PreparedMap = Readonly<Record<Id, PreparedMark>>;

/** One product of the basket, over all orders that are out for delivery. */
export interface PickingRow {
  key: string;
  name: string;
  quantity: number;
  prepared: number;
  remaining: number;
  lines: { id: Id; qty: number }[];
}

const productKey = (item: OrderItem): string => item.product_id || `name:${item.products?.name ?? ''}`;

const quantityOf = (item: OrderItem): number => Math.max(0, Number(item.qty) || 0);

const itemsInDelivery = (orders: readonly Order[]): OrderItem[] =>
  orders.flatMap((order) => (order.status === 'in_delivery' ? order.order_items : []));

function preparedOf(item: OrderItem, map: PreparedMap): number {
  const mark = Object.hasOwn(map, item.id) ? map[item.id] : undefined;
  if (mark?.product !== productKey(item)) return 0;
  return Math.min(quantityOf(item), Math.max(0, mark.quantity || 0));
}

/** The products to pack; finished ones stand at the end. */
export function pickingRows(orders: readonly Order[], map: PreparedMap): PickingRow[] {
  const rows = new Map<string, PickingRow>();
  for (const item of itemsInDelivery(orders)) {
    const key = productKey(item);
    const row = rows.get(key) ?? {
      key,
      name: item.products?.name ?? '',
      quantity: 0,
      prepared: 0,
      remaining: 0,
      lines: [],
    };
    rows.set(key, row);
    const qty = quantityOf(item);
    const prepared = preparedOf(item, map);
    row.quantity += qty;
    row.prepared += prepared;
    row.remaining += qty - prepared;
    row.lines.push({ id: item.id, qty });
  }
  const isDone = (row: PickingRow) => Number(row.remaining === 0);
  return [...rows.values()].sort(
    (one, other) => isDone(one) - isDone(other) || arabicOrder(one.name, other.name),
  );
}

/** Marks every piece of a row as packed, or none. */
export function markPrepared(row: PickingRow, map: PreparedMap, on: boolean): PreparedMap {
  const marks = new Map(Object.entries(map));
  for (const { id, qty } of row.lines) {
    if (on) marks.set(id, { product: row.key, quantity: qty });
    else marks.delete(id);
  }
  return Object.fromEntries(marks);
}

/** What is left to pack, in products or in pieces. */
export const pickingCount = (rows: readonly PickingRow[], mode: string): number =>
  mode === 'kinds'
    ? rows.filter(({ remaining }) => remaining > 0).length
    : rows.reduce((sum, { remaining }) => sum + remaining, 0);

/** Drops the marks that no longer fit the orders. */
export function reconcilePrepared(orders: readonly Order[], map: PreparedMap): PreparedMap {
  const kept = itemsInDelivery(orders).flatMap((item) => {
    const mark = Object.hasOwn(map, item.id) ? map[item.id] : undefined;
    const product = productKey(item);
    if (mark?.product !== product || !Number.isFinite(mark.quantity) || mark.quantity <= 0) return [];
    return [[item.id, { product, quantity: Math.min(mark.quantity, quantityOf(item)) }] as const];
  });
  return Object.fromEntries(kept);
}
