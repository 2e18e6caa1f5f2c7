/*
 * Selects orders by status or by search text and returns them as a new sorted list. The search
 * text and the phone numbers both go through ascii, so Arabic digits match Latin ones. Sorting by
 * time is shared with newestFirst, while the area sort compares the customer addresses as text.
 */
import { arabicOrder } from '@/domain/collation';
import { ascii } from '@/domain/digits';
import type { Order, OrderStatus } from '@/domain/records/order';
import type { Open } from '@/domain/records/vocabulary';
import { timeValue } from '@/domain/time-value';
import { followupStatuses } from './order-status';

export type OrderSort = 'newest' | 'oldest' | 'area';

type ListedOrder = Pick<
  Order,
  'status' | 'created_at' | 'order_no' | 'customer_name' | 'customer_phone' | 'customer_address'
>;

/**
 * Expects a query that is already trimmed, in ASCII digits and in lower case, as filterOrders
 * prepares it. The address is not searched.
 */
function matches(order: ListedOrder, query: string): boolean {
  const texts = [order.customer_name ?? '', ascii(order.customer_phone ?? ''), String(order.order_no)];
  return texts.some((text) => text.toLowerCase().includes(query));
}

/** A new list, newest first; orders of the same moment keep their order. */
export function newestFirst<Item extends Pick<Order, 'created_at'>>(orders: readonly Item[]): Item[] {
  return byCreation(orders, -1);
}

function byCreation<Item extends Pick<Order, 'created_at'>>(
  orders: readonly Item[],
  direction: 1 | -1,
): Item[] {
  // Each time is worked out once, before sorting. A time that cannot be read becomes 0, since NaN
  // would make the comparison meaningless. Equal times compare as 0 in both directions, and the
  // stable sort then keeps their input order.
  return orders
    .map((order) => ({ order, time: timeValue(order.created_at) || 0 }))
    .sort((a, b) => (a.time - b.time) * direction)
    .map(({ order }) => order);
}

/** The orders of one status filter; a search covers every status instead. */
export function filterOrders<Item extends ListedOrder>(
  orders: readonly Item[],
  filter: Open<OrderStatus | 'followup'>,
  search: string,
  sort: OrderSort = 'newest',
): Item[] {
  const query = ascii(search.trim()).toLowerCase();
  const wanted: readonly string[] = filter === 'followup' ? followupStatuses : [filter];
  // A query that is empty after trimming falls back to the status filter, so a search of spaces
  // hides nothing.
  const found = orders.filter((order) => (query ? matches(order, query) : wanted.includes(order.status)));
  if (sort === 'area') {
    // Sorting in place does not touch the caller's list, because filter has already made a new
    // array.
    return found.sort((a, b) => arabicOrder(a.customer_address ?? '', b.customer_address ?? ''));
  }
  return byCreation(found, sort === 'oldest' ? 1 : -1);
}
