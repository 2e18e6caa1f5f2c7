/*
 * Tests the day's calculations on small made-up snapshots: the order of the queue, which
 * deliveries count as today's, stock alerts, the summary text and the packed percentage. The clock
 * is fixed, so the results do not depend on when the tests run.
 */
import { testOrder } from '@/domain/order-fixture';
import type { Order } from '@/domain/records/order';
import type { StockLine } from '@/domain/records/stock';
import { dayOf, daySummary, preparedPercent } from './day';

const now = Date.parse('2026-03-10T20:30:00Z'); // 23:30 in Damascus

/**
 * The hour must have two digits to form a valid time, and it decides the order within a status.
 * The extra fields are spread last, so they can override the others.
 */
const order = (id: string, status: Order['status'], hour: string, more: Partial<Order> = {}) =>
  testOrder({ id, status, created_at: `2026-03-10T${hour}:00:00Z`, ...more });

/**
 * Without a reserved amount the whole quantity counts as available.
 */
const line = (product_id: string, qty: number, reserved?: number): StockLine => ({
  product_id,
  qty,
  reserved,
  products: { name: product_id },
});

test('the queue takes orders on their way first, then new ones, then those to follow up', () => {
  const orders = [
    order('closed', 'closed', '01'),
    order('new', 'assigned', '02'),
    order('later', 'in_delivery', '09'),
    order('way', 'in_delivery', '08'),
    order('own', 'assigned', '01', { order_source: 'captain_sale' }),
    order('done', 'delivered', '01', { delivered_at: '2026-03-09T21:05:00Z', delivery_fee: '12.5' }),
    order('yesterday', 'delivered', '01', { delivered_at: '2026-03-09T20:55:00Z', delivery_fee: 90 }),
  ];
  // Damascus is three hours ahead, so 21:05Z on the 9th is 00:05 on the 10th and counts as today,
  // while 20:55Z is 23:55 on the 9th and does not. That leaves one delivery with wages of 12.5 and
  // a total of 1 + 2 + 1 = 4. The captain's own sale appears nowhere, and the follow-up is queued
  // but not in the total.
  const day = dayOf({ orders, stock: [], settings: {} }, now);
  expect(day.queue.map(({ id }) => id)).toEqual(['way', 'later', 'new', 'closed']);
  expect(day).toMatchObject({ delivered: 1, total: 4, wages: 12.5, inDelivery: 2, assigned: 1, followup: 1 });
});

test('stock that runs out shows before stock that runs low', () => {
  // With no threshold in the settings, 3 applies. What is available comes to 3, 4, 0 and 2 for a
  // to d, so b is in neither list, and e is dropped because its quantity is not a number.
  const stock = [line('a', 3), line('b', 4), line('c', 5, 5), line('d', 9, 7), line('e', Number.NaN)];
  const { out, low } = dayOf({ orders: [], stock, settings: {} }, now);
  expect([out, low].map((alerts) => alerts.map(({ id }) => id))).toEqual([['c'], ['a', 'd']]);
});

test.each([
  [0, 0, 'لا طلبات اليوم بعد'],
  [3, 3, 'أنهيت كل طلبات اليوم'],
  [4, 3, 'بقي 1 طلب لليوم'],
  [9, 3, 'بقي 6 طلبات لليوم'],
])('%i orders, %i delivered', (total, delivered, text) =>
  expect(daySummary({ total, delivered })).toBe(text),
);

test('what is packed counts in whole percent', () => {
  expect([preparedPercent(0, 0), preparedPercent(2, 3), preparedPercent(0, 3)]).toEqual([0, 33, 100]);
});
