/*
 * Checks which carrier answers pass validation and in what form they come back. Each overview case
 * alters one part of a valid answer, so a rejection can be traced to that part. Overviews and
 * order pages come back as the same object, while payment pages are rebuilt.
 */
import { validCarrierOrders, validCarrierOverview, validCarrierPayments } from './carrier-answers';

const tally = { count: 1, total: 100 };
const due = { ...tally, fees: 5, net: 95 };
const flagged = { ...tally, lost: 1, disputed: 0 };
const company = { id: 'c1', name: 'النقل', due: tally, in_flight: tally, received: tally };
const totals = { due, in_flight: tally, received: tally };
const overview = { owed_to_company: 0, totals, companies: [company] };

// Flagged parcels may be absent but not null, and a net is needed in the totals although a
// company's own due figures go without one.
test.each<[string, unknown, boolean]>([
  ['without flagged parcels', overview, true],
  ['with flagged parcels', { ...overview, totals: { ...totals, flagged } }, true],
  ['with null for them', { ...overview, totals: { ...totals, flagged: null } }, false],
  ['without a net', { ...overview, totals: { ...totals, due: tally } }, false],
  [
    'with a count as text',
    { ...overview, companies: [{ ...company, due: { ...tally, count: '3' } }] },
    false,
  ],
  ['with a missing company', { ...overview, companies: [null] }, false],
  ['without the balance', { ...overview, owed_to_company: null }, false],
  ['that is a list', [overview], false],
])('an overview %s', (_case, value, valid) => {
  expect(validCarrierOverview(value)).toBe(valid ? value : undefined);
});

test('reads pages of orders and payments', () => {
  const page = { total: 1, rows: [] };
  expect(validCarrierOrders(page)).toBe(page);
  expect(validCarrierOrders({ rows: [] })).toBeUndefined();
  // The total given as text turns into null instead of failing the page, and the extra field is
  // dropped.
  expect(validCarrierPayments({ total: '1', rows: [], more: 1 })).toEqual({ total: null, rows: [] });
  expect(validCarrierPayments({ total: 1 })).toBeUndefined();
});
