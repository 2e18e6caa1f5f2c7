/*
 * Checks how typed receipt counts become the payload for the server, how untyped pieces are filled
 * in as sound, and which message refuses a bad receipt. The cases share one list of three
 * products: one with 5 pieces remaining, one with none remaining and one that was never shipped.
 */
import { isAccounted, receiptPayload, type TypedCounts, withTheRest } from './receipt-payload';

const items = [
  { product_id: 'a', name: 'صابون', shipped: 9, remaining: 5 },
  { product_id: 'b', name: 'زيت', shipped: 4, remaining: 0 },
  { product_id: 'never sent', name: 'عطر', shipped: 0, remaining: 0 },
];

test('only what was counted is sent, in plain numbers', () => {
  // Leading spaces, digits of both Arabic scripts and leading zeros must come out as plain
  // numbers. Product b comes to zero in all its fields, so its line is left out.
  const counts = { a: { received: ' ٣', damaged: '۰۰1', missing: '1' }, b: { received: '0', excess: '' } };
  expect(receiptPayload(items, counts, ' كرتونة مبللة ')).toEqual({
    items: [{ product_id: 'a', received: 3, damaged: 1, missing: 1, excess: 0 }],
    note: 'كرتونة مبللة',
  });
  // An excess is not measured against what remains, so b takes the largest count allowed although
  // nothing of it is left.
  expect(receiptPayload(items, { b: { excess: '2147483647' } }, 'هدية').items).toHaveLength(1);
  expect(receiptPayload(items, { a: { received: '5' } }, ' ').note).toBe('');
});

// In the second case 5 remaining - 2 damaged - 1 missing leaves 2 sound. In the last one 5 - 6
// stops at 0, and 6 pieces against 5 remaining are not accounted for.
test.each<[TypedCounts['a'], string, boolean]>([
  [{}, '5', true],
  [{ damaged: '٢', missing: '1' }, '2', true],
  [{ excess: '4' }, '5', true],
  [{ received: '' }, '', false],
  [{ received: '3', damaged: '1' }, '3', false],
  [{ damaged: '6' }, '0', false],
])('with the rest sound, %j leaves "%s" sound pieces', (typed, received, isWhole) => {
  const counts = withTheRest(items, { a: typed });
  expect(counts.a?.received).toBe(received);
  expect(items.slice(0, 1).every((item) => isAccounted(item, counts))).toBe(isWhole);
});

const noQuantity = 'أدخل كمية صحيحة للمنتج صابون';
const tooMany = 'الكميات تتجاوز المتبقي للمنتج صابون';

test.each<[string, TypedCounts, string]>([
  ['nothing', {}, 'أدخل كمية واحدة على الأقل.'],
  ['only a product that was never sent', { 'never sent': { excess: '2' } }, 'أدخل كمية واحدة على الأقل.'],
  ...['3.5', '-1', '1 2', 'x', '2147483648'].map((received): [string, TypedCounts, string] => [
    received,
    { a: { received } },
    noQuantity,
  ]),
  ['a bad field before too many pieces', { a: { received: '9', excess: 'x' } }, noQuantity],
  ['too many pieces before the missing reason', { a: { received: '5', damaged: '1' } }, tooMany],
  [
    'the reason of the first product before the second',
    { a: { missing: '1' }, b: { received: '9' } },
    'أدخل سبب فرق الاستلام.',
  ],
  ['an excess without a reason', { b: { excess: '1' } }, 'أدخل سبب فرق الاستلام.'],
])('refuses %s', (_case, counts, message) => {
  // The blank note lets the check for a reason fire wherever the earlier checks pass.
  expect(() => receiptPayload(items, counts, ' ')).toThrow(new Error(message));
});
