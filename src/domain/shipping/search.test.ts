/*
 * Checks the parcel search against one order: words may match its number, phone, waybill or
 * company in either kind of digits, and each word must match.
 */
import { testOrder } from '@/domain/order-fixture';
import { shippingSearchMatches } from './search';

const order = testOrder({ order_no: 125, customer_phone: '٠٩٤٤ 123 456', waybill_no: 'AB-77' });

test.each([
  [' ', true],
  ['0944123456', true],
  ['٩٤٤١٢٣', true],
  ['#12', true],
  ['ab-٧٧ سلمى', true],
  ['سلمى النجم', true],
  ['سلمى البرق', false],
])('the search "%s" finds the parcel: %s', (query, found) => {
  expect(shippingSearchMatches(order, query, 'شركة النجم')).toBe(found);
});
