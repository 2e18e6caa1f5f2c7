/*
 * Builds a new order from a draft and its products and stores it. Defaults come first, the draft
 * overrides them, and only then are the warehouse, the collection fee and the total derived,
 * because they depend on the merged values. The event is added last, once the stored row exists.
 */
import { randomUUID } from 'node:crypto';
import { isPrivate } from '@/domain/orders/order-rights';
import type { Id } from '@/domain/records/vocabulary';
import { isShipping } from '@/domain/shipping/stages';
import type { OrderRow, Product } from '../../world/rows';
import type { World } from '../../world/world';
import { sum } from '../ledger';
import { addEvent } from './orders';
import { collectionFee } from './payments';

export interface OrderedProduct {
  product: Readonly<Product>;
  qty: number;
  /** What the seller earns on each piece, on top of the administration's price. */
  profit?: number;
}

type Draft = Pick<OrderRow, 'captain_id' | 'customer_name' | 'customer_phone'> & Partial<OrderRow>;

/**
 * Numbers continue from the highest one in use, not from the count of orders: after 1018 comes
 * 1019, and an empty world starts at 1.
 */
const nextNumber = (world: World): number =>
  world.orders.all().reduce((highest, order) => Math.max(highest, order.order_no), 0) + 1;

/** Enters a new order with its prices and totals. */
export function placeOrder(
  world: World,
  draft: Draft,
  ordered: readonly OrderedProduct[],
): Readonly<OrderRow> {
  const id: Id = draft.id ?? randomUUID();
  // The seller's profit goes into unit_price, while list_price keeps the administration's price
  // alone. A price of 80_000 with a profit of 9_000 sells at 89_000.
  const items = ordered.map(({ product, qty, profit = 0 }) => ({
    id: randomUUID(),
    product_id: product.id,
    qty,
    unit_price: sum([product.admin_price, profit]),
    list_price: product.admin_price,
    products: { name: product.name },
  }));
  const order: OrderRow = {
    order_no: draft.order_no ?? nextNumber(world),
    status: 'assigned',
    created_at: world.clock.instant(),
    status_at: world.clock.instant(),
    payment_method: 'cash',
    payment_status: 'unpaid',
    total: 0,
    items_total: sum(items.map((item) => item.unit_price * item.qty)),
    delivery_fee: 0,
    order_items: items,
    content_revision: 1,
    seen_revision: 1,
    marketer: null,
    handed_at: null,
    ...draft,
    id,
  };
  // The pieces of a private sale are promised on the spot.
  if (isPrivate(order)) order.fulfillment_warehouse_id = world.captains.get(order.captain_id)?.warehouse_id;
  // The fee reads items_total and delivery_fee from the merged order, so it can't be worked out
  // before the draft is applied.
  const fee = collectionFee(world, order, order.payment_method ?? 'cash');
  // This total replaces any total in the draft. The amount to collect is the same sum, or 0 when a
  // shipping order is prepaid.
  const total = sum([order.items_total, order.delivery_fee, fee]);
  const placed = world.orders.insert({
    ...order,
    total,
    ...(isShipping(order) && {
      collection_fee: fee,
      cod_amount: order.payment_method === 'shamcash_prepaid' ? 0 : total,
    }),
  });
  addEvent(world, placed, placed.status);
  return placed;
}
