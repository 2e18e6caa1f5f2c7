/*
 * Holds one made-up order with two products, for drawing order cards without real data; its
 * amounts agree, as 2 × 25,000 + 10,000 = 60,000, and 5,000 for delivery makes 65,000.
 */
import type { Order } from '@/domain/records/order';
import { clock } from '@/platform/clock';

/**
 * Read once when the module loads, so both times of the order are equal and do not move on.
 */
const now = new Date(clock.now()).toISOString();

/** What the previews show in place of a real customer's order. */
export const sampleOrder: Order = {
  id: 'preview',
  order_no: 128,
  captain_id: '',
  status: 'in_delivery',
  created_at: now,
  status_at: now,
  customer_name: 'ليان الصالح',
  customer_phone: '0944000000',
  customer_address: 'دمشق، المزة، شارع الجلاء، بناء 4',
  note: 'يرجى الاتصال قبل الوصول',
  total: 65_000,
  items_total: 60_000,
  delivery_fee: 5_000,
  content_revision: 1,
  order_items: [
    {
      id: 'p1',
      product_id: 'p1',
      qty: 2,
      unit_price: 25_000,
      list_price: 25_000,
      products: { name: 'مجموعة العناية اليومية' },
    },
    {
      id: 'p2',
      product_id: 'p2',
      qty: 1,
      unit_price: 10_000,
      list_price: 10_000,
      products: { name: 'زيت الأرغان' },
    },
  ],
};
