import type { Order } from '@/domain/records/order';
import { timeValue } from '@/domain/time-value';

/** An order of the section; one that is no longer open stays until it has left the screen. */
export interface PrivateEntry {
  order: Order;
  isLeaving: boolean;
}

export const openEntries = (orders: readonly Order[]): PrivateEntry[] =>
  orders.map((order) => ({ order, isLeaving: false }));

/** The newly given orders and the shown ones that are gone from them, newest first. */
export function mergeEntries(shown: readonly PrivateEntry[], orders: readonly Order[]): PrivateEntry[] {
  const given = new Set(orders.map(({ id }) => id));
  const gone = shown
    .filter(({ order }) => !given.has(order.id))
    .map(({ order }) => ({ order, isLeaving: true }));
  return [...openEntries(orders), ...gone].sort(
    (a, b) => timeValue(b.order.created_at) - timeValue(a.order.created_at),
  );
}

/** What the captain earns above the list prices. */
export const profitOf = ({ order_items: items }: Order) =>
  items.reduce(
    (sum, { unit_price: price, list_price: list, qty }) => sum + (Number(price) - Number(list)) * Number(qty),
    0,
  );
