import { money } from '@/domain/money';
import type { Order } from '@/domain/records/order';

/** What the sum of an order that the captain delivers is made of. */
export function cashParts(order: Order, currency: string): string {
  const door = Number(order.door_fee) > 0 ? ` (منها لباب المنزل ${money(order.door_fee, currency)})` : '';
  const products = money(order.items_total, currency);
  return `منتجات ${products} + توصيل ${money(order.delivery_fee, currency)}${door}`;
}
