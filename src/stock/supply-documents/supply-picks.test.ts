/*
 * Checks the rules for picking products: which rows a filter shows, what is picked at first, and
 * what goes out.
 */
import { filterRows, initialPicks, requestItems } from './supply-picks';

const rows = [
  { product_id: 'out', state: 'out', urgent: false, suggested: 0 },
  { product_id: 'low', state: 'low', urgent: false, suggested: 4 },
  { product_id: 'urgent', state: 'low', urgent: true, suggested: 6 },
] as const;

// An urgent row also has a state, so the last one shows under two filters.
test.each([
  ['all', ['out', 'low', 'urgent']],
  ['urgent', ['urgent']],
  ['low', ['low', 'urgent']],
] as const)('the filter "%s" keeps %j', (filter, kept) => {
  expect(filterRows(rows, filter).map((row) => row.product_id)).toEqual(kept);
});

// A suggestion of 0 is raised to 1 for the product that ran out; the low one that nobody waits for
// stays unpicked.
test('what ran out or is waited for is picked at first', () => {
  expect(initialPicks(rows)).toEqual({ out: 1, urgent: 6 });
});

test('only whole pieces are asked for', () => {
  const picks = { a: 2, b: 0, c: 1.5, d: -1, e: Number.NaN };
  expect(requestItems(picks)).toEqual([{ product_id: 'a', qty: 2 }]);
});
