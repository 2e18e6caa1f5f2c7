/*
 * Covers the helpers behind the carrier screens: tabs, paging, search text, Arabic counts, masked
 * amounts and the split balance. The tables concentrate on boundaries, such as a full last page,
 * the cut at 60 characters and the change of word form after 10.
 */
import type { CarrierPayment } from '@/domain/records/carrier';
import {
  appendById,
  balanceSplit,
  type CarrierTabKey,
  carrierAmount,
  carrierSearch,
  carrierTabsFor,
  morePayments,
  ordersWord,
  paymentsWord,
} from './carrier-settlement';

// In the last case the count has dropped to 0, yet the tab stays because it is the selected one.
test.each<[number | undefined, CarrierTabKey, string[]]>([
  [undefined, 'due', ['due', 'in_flight', 'received', 'payments']],
  [2, 'due', ['due', 'in_flight', 'flagged', 'received', 'payments']],
  [0, 'flagged', ['due', 'in_flight', 'flagged', 'received', 'payments']],
])('with %s flagged parcels and the tab %s selected', (count, selected, keys) => {
  const flagged = count === undefined ? undefined : { count };
  expect(carrierTabsFor(flagged, selected).map((tab) => tab.key)).toEqual(keys);
});

test('appends a page that repeats rows of the one before', () => {
  const rows = (...ids: string[]) => ids.map((id) => ({ id }));
  // 'b' is dropped as already loaded, but the doubled 'c' stays: a page is compared with the
  // loaded rows, not with itself.
  expect(appendById(rows('a', 'b'), rows('b', 'c', 'c'))).toEqual(rows('a', 'b', 'c', 'c'));
});

// Without a total only the page length counts, so 50 means more and 49 means the end. With a total
// the page length is ignored: 60 of 60 is the end even after a full page.
test.each([
  [null, 50, 50, true],
  [null, 99, 49, false],
  [60, 50, 10, true],
  [60, 60, 50, false],
])('of %s payments %d are loaded, %d by the last page', (total, loaded, last, more) => {
  const rows = new Array<CarrierPayment>(last);
  expect(morePayments(loaded, { total, rows })).toBe(more);
});

// The emoji takes two UTF-16 units, positions 60 and 61, so it is dropped whole instead of being
// cut in half.
test.each([
  [' \u200fأحمد \n  \u2067٠٩٤\u2069\ufeff ', 'أحمد 094'],
  ['x'.repeat(80), 'x'.repeat(60)],
  [`${'x'.repeat(59)}😀`, 'x'.repeat(59)],
])('cleans the search text %j', (typed, search) => {
  expect(carrierSearch(typed)).toBe(search);
});

test.each([
  [0, 'لا طلبات', 'لا دفعات'],
  [1, 'طلب واحد', 'دفعة واحدة'],
  [2, 'طلبان', 'دفعتان'],
  [10, '10 طلبات', '10 دفعات'],
  [11, '11 طلباً', '11 دفعة'],
])('words the count %d', (count, orders, payments) => {
  expect([ordersWord(count), paymentsWord(count)]).toEqual([orders, payments]);
});

test('hides amounts', () => {
  expect(carrierAmount(true, 'ل.س')(1500)).toBe('••••');
  expect(carrierAmount(false, '')(1500)).toBe('1,500');
});

// A shipping share of 0 hides the split unless the captain is a shipping officer. A negative share
// shows it, and NaN hides it even for an officer.
test.each([
  [{ delivery: 5, shipping: 0, shipping_officer: false }, null],
  [
    { delivery: 5, shipping: -2, shipping_officer: false },
    { delivery: 5, shipping: -2, officer: false },
  ],
  [
    { delivery: 5, shipping: 0, shipping_officer: true },
    { delivery: 5, shipping: 0, officer: true },
  ],
  [{ delivery: Number.NaN, shipping: 1, shipping_officer: true }, null],
  [null, null],
])('splits the balance %j', (scopes, split) => {
  const figures = { total: 0, count: 0 };
  // Only scopes matters to the split; the zeros merely complete the type.
  const overview = {
    balance: 0,
    opening: 0,
    closing: 0,
    flow: { in: 0, out: 0, net: 0 },
    orders: { collected: 0, value: 0, count: 0 },
    pickups: { deducted: 0, count: 0, net: 0, fees: 0 },
    payments: figures,
    adjustments: figures,
    wages: { delivery: 0, pickup: 0 },
    days: [],
    as_of: '',
    recent: [],
  };
  expect(balanceSplit({ ...overview, scopes })).toEqual(split);
});
