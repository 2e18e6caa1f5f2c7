import type { Order, OrderItem } from './records/order';

/** For tests: an ordinary cash order, with what the test is about on top. */
export function testOrder(fields: Partial<Order> = {}): Order {
  return {
    id: 'order-1',
    order_no: 101,
    captain_id: 'captain-1',
    status: 'assigned',
    created_at: '2025-03-02T08:00:00Z',
    customer_name: 'سلمى',
    customer_phone: '0944 123 456',
    total: 65_000,
    items_total: 60_000,
    delivery_fee: 5_000,
    content_revision: 1,
    order_items: [],
    ...fields,
  };
}

export const testItem = (product_id: string, qty: number): OrderItem => ({
  id: `line-${product_id}-${qty}`,
  product_id,
  qty,
  unit_price: 1_000,
  list_price: 1_000,
  products: { name: product_id },
});
