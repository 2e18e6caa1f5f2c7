/*
 * Checks how a page of deposits is read, summed and searched, and how one deposit is shown and
 * compared. Several cases separate "no" from "not known": a sum or a missing deposit may be
 * reported only when the lists are complete.
 */
import type { InvestDeposit } from '@/domain/records/wallet';
import { depositChanges, depositLook } from './deposit';
import { deposit, depositPage } from './deposit.fixture';
import { depositEntry, locateDeposit, openTotal, validDepositPage } from './deposit-page';

/**
 * Numbers come partly as text, and currency, total and offset are absent to bring out their
 * defaults.
 */
const page = { custody: '150.5', counts: { open: 1, done: '2' }, rows: [deposit({ amount: '10' })] };

test('reads a page with numeric text and defaults', () => {
  expect(validDepositPage(page)).toEqual({
    custody: 150.5,
    currency: '',
    counts: { open: 1, done: 2 },
    total: 1,
    offset: 0,
    rows: page.rows,
  });
});

// Empty text and true would become 0 and 1 through Number, so they must be refused before the
// conversion.
test.each([
  ['custody', { custody: '' }],
  ['counts', { counts: { open: 1 } }],
  ['boolean count', { counts: { open: true, done: 0 } }],
  ['rows', { rows: null }],
  ['amount', { rows: [{ id: 'd1', amount: null }] }],
  ['id', { rows: [{ id: 5, amount: 1 }] }],
])('refuses a page with a wrong %s', (_case, change) => {
  expect(validDepositPage({ ...page, ...change })).toBeUndefined();
});

// Added as plain numbers, 0.1 and 0.2 give 0.30000000000000004; in cents they are 10 + 20, exactly
// 0.3. Two rows out of a total of 3 give no sum.
test('sums the waiting amounts only when it knows them all', () => {
  const rows = [deposit({ amount: 0.1 }), deposit({ amount: '0.2' })];
  expect(openTotal(depositPage(rows))).toBe(0.3);
  expect(openTotal(depositPage(rows, { total: 3 }))).toBeNull();
  expect(openTotal(depositPage([deposit({ status: 'declined' })]))).toBeNull();
  expect(openTotal(undefined)).toBeNull();
});

test('offers the deposits while there are any, open or done', () => {
  expect(depositEntry(depositPage([], { counts: { open: 0, done: 3 } }))).toEqual({ visible: true, open: 0 });
  expect(depositEntry(undefined)).toEqual({ visible: false, open: 0 });
});

// With a total of 2 and one row loaded, d3 could be the row not loaded, so the answer is undefined
// instead of null.
test('tells a deposit that is gone from one that is not loaded', () => {
  const open = depositPage([deposit()]);
  const done = depositPage([deposit({ id: 'd2' })]);
  expect(locateDeposit('d2', open, done)).toBe(done.rows[0]);
  expect(locateDeposit('d3', open, done)).toBeNull();
  expect(locateDeposit('d3', open, { ...done, total: 2 })).toBeUndefined();
  expect(locateDeposit('d3', open, null)).toBeUndefined();
});

// A reversal changes the look of a confirmed deposit but not of a pending one. "constructor" must
// not find a property inherited by plain objects.
test.each<[Partial<InvestDeposit>, string, string]>([
  [{ status: 'confirmed', reversed: true, status_label: 'مؤكد' }, 'صحّحته الإدارة', 'undo'],
  [{ status: 'declined', status_label: 'لم تدفع' }, 'لم تدفع', 'xc'],
  [{ status: 'pending', reversed: true }, 'بانتظار الاستلام', 'hourglass'],
  [{ status: 'constructor' }, 'حالة غير معروفة', 'info'],
])('shows the deposit %j', (change, label, icon) => {
  expect(depositLook(deposit(change))).toMatchObject({ label, icon });
});

// Null and empty notes are equal, and a thousandth more is no change because amounts are compared
// in cents.
test('names what changed under the captain', () => {
  const seen = deposit({ note: null });
  expect(depositChanges(seen, deposit({ note: '', amount: '1000.001' }))).toEqual([]);
  expect(depositChanges(seen, deposit({ note: 'مساءً', area: 'كفرسوسة', amount: 900 }))).toEqual([
    'amount',
    'area',
    'note',
  ]);
});
