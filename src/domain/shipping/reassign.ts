import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { atCompanyStages, isShipping } from './stages';

/** For each order the orders that it could exchange its parcel with. */
export type ReassignMatches = Readonly<Record<Id, readonly Id[]>>;

type Items = Order['order_items'];

function keyOf(items: Items): string | null {
  const quantities = new Map<Id, number>();
  for (const { product_id, qty } of items) {
    if (!product_id || !(qty > 0)) return null;
    quantities.set(product_id, (quantities.get(product_id) ?? 0) + qty);
  }
  const products = [...quantities.keys()].sort();
  return products.map((id) => `${id}:${quantities.get(id)}`).join('|') || null;
}

// A refresh changes few orders, and leaves the items of the others the same object.
const known = new WeakMap<Items, string | null>();

/** Equal for orders of the same products in the same quantities; null when an order has no such key. */
export function itemsKey({ order_items: items }: Pick<Order, 'order_items'>): string | null {
  const earlier = known.get(items);
  if (earlier !== undefined) return earlier;
  const key = keyOf(items);
  known.set(items, key);
  return key;
}

/** Parcels can be exchanged between orders of equal keys. */
function exchangeKey(order: Order): string | null {
  const items = itemsKey(order);
  if (!items || !order.shipping_company_id) return null;
  return [order.captain_id, order.shipping_company_id, order.province_id || '', items].join(' ');
}

const isAtCarrier = (order: Order): boolean =>
  order.status === 'in_delivery' && !!order.shipping_stage && atCompanyStages.includes(order.shipping_stage);

const awaitsHandoff = (order: Order): boolean =>
  order.status === 'assigned' && order.shipping_stage === 'awaiting_handoff';

function idsByExchangeKey(orders: readonly Order[]): Map<string, Id[]> {
  const groups = new Map<string, Id[]>();
  for (const order of orders) {
    const key = exchangeKey(order);
    const group = key && groups.get(key);
    if (group) group.push(order.id);
    else if (key) groups.set(key, [order.id]);
  }
  return groups;
}

/** Pairs each parcel at a carrier with the waiting orders that could take it. */
export function findReassignMatches(orders: readonly Order[]): ReassignMatches {
  const shipping = orders.filter(isShipping);
  const parcels = idsByExchangeKey(shipping.filter(isAtCarrier));
  const waiting = idsByExchangeKey(shipping.filter(awaitsHandoff));
  const matches: Record<Id, readonly Id[]> = {};
  for (const [key, parcelIds] of parcels) {
    const takerIds = waiting.get(key) ?? [];
    if (takerIds.length === 0) continue;
    for (const id of parcelIds) matches[id] = takerIds;
    for (const id of takerIds) matches[id] = parcelIds;
  }
  return matches;
}
