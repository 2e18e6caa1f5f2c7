/*
 * Runs filterOrders over four orders with different statuses, searches and sorts, and compares the
 * order numbers in sequence.
 */
import { testOrder } from '@/domain/order-fixture';
import { filterOrders } from './order-list';

/**
 * Order 2 was created at 13:00+03:00, which is 10:00 UTC, so it is the newest. Orders 1 and 41
 * share one moment and must keep their input order in both directions.
 */
const orders = [
  testOrder({
    order_no: 1,
    created_at: '2026-03-07T09:00:00Z',
    customer_name: 'Salma',
    customer_address: 'ياسمين',
  }),
  testOrder({ order_no: 2, created_at: '2026-03-07T13:00:00+03:00', status: 'closed' }),
  testOrder({
    order_no: 3,
    created_at: '2026-03-07T08:00:00Z',
    customer_phone: '٠٩٣٣٥٥٥',
    customer_address: 'أبو رمانة',
  }),
  testOrder({ order_no: 41, created_at: '2026-03-07T09:00:00Z', status: 'delivered' }),
];

// Spaces around a search are trimmed but inner ones count, so "0944123" finds nothing although the
// spaced form does.
test.each([
  ['assigned', '', undefined, [1, 3]],
  ['followup', ' ', undefined, [2]],
  ['assigned', '1', undefined, [2, 1, 41]],
  ['assigned', ' SALMA ', undefined, [1]],
  ['assigned', '0933', undefined, [3]],
  ['assigned', '٠٩٤٤ ۱۲۳', 'oldest', [1, 41, 2]],
  ['assigned', '0944123', undefined, []],
  ['assigned', '', 'area', [3, 1]],
] as const)('%s orders matching "%s", sorted by %s', (filter, search, sort, numbers) => {
  expect(filterOrders(orders, filter, search, sort).map((order) => order.order_no)).toEqual(numbers);
});
