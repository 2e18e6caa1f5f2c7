/*
 * Checks which parcels and waiting orders are offered to each other for an exchange. The shared
 * fields make two orders match by default, so a case only needs to state the field that sets it
 * apart.
 */
import { testItem, testOrder } from '@/domain/order-fixture';
import type { Order } from '@/domain/records/order';
import { findReassignMatches, itemsKey } from './reassign';

const shared: Partial<Order> = {
  fulfillment_type: 'shipping',
  shipping_company_id: 'star',
  order_items: [testItem('p', 5)],
};
const parcel = (id: string, fields: Partial<Order> = {}) =>
  testOrder({ id, status: 'in_delivery', shipping_stage: 'arrived', ...shared, ...fields });
const waiting = (id: string, fields: Partial<Order> = {}) =>
  testOrder({ id, shipping_stage: 'awaiting_handoff', ...shared, ...fields });

// Quantities of a repeated product are added up, 2 + 3 = 5, and the products are sorted. One item
// with quantity 0 or no product id leaves the whole order without a key.
test.each([
  [[testItem('p', 2), testItem('q', 1), testItem('p', 3)], 'p:5|q:1'],
  [[testItem('p', 2), testItem('q', 0)], null],
  [[testItem('', 2)], null],
  [[], null],
])('the key of an order’s items', (order_items, key) => {
  expect(itemsKey({ order_items })).toBe(key);
});

test('parcels and waiting orders that could be exchanged list each other', () => {
  // x matches although its five pieces are split over two items. The six waiting orders after y
  // each differ in one respect and stay out of the result.
  const orders = [
    parcel('a'),
    waiting('x', { province_id: null, order_items: [testItem('p', 2), testItem('p', 3)] }),
    parcel('b', { shipping_stage: 'return_started' }),
    waiting('y'),
    waiting('other province', { province_id: 'north' }),
    waiting('other carrier', { shipping_company_id: 'moon' }),
    waiting('other captain', { captain_id: 'captain-2' }),
    waiting('other items', { order_items: [testItem('p', 4)] }),
    waiting('not reached', { status: 'no_answer' }),
    waiting('by hand', { fulfillment_type: null }),
  ];
  expect(findReassignMatches(orders)).toEqual({ a: ['x', 'y'], b: ['x', 'y'], x: ['a', 'b'], y: ['a', 'b'] });
});

test('without a carrier nothing can be exchanged', () => {
  // Two missing carriers do not count as the same carrier, even though all other fields agree.
  const orders = [parcel('a', { shipping_company_id: null }), waiting('x', { shipping_company_id: null })];
  expect(findReassignMatches(orders)).toEqual({});
});
