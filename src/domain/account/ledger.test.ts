/*
 * Covers the small lookups and sums around the ledger: icons, references, cash paid and withdrawal
 * cover. The tables favour fallbacks, such as kinds without an icon, empty references and absent
 * balances.
 */
import { ledgerIcon, ledgerRef } from './ledger';
import { cashPaid } from './payments';
import { withdrawalCheck } from './withdrawals';

// 'constructor' would find an inherited member in a plain object; here it has to reach the
// fallback.
test.each([
  ['peer_anything', 'cash'],
  ['wallet_delivery_fee', 'truck'],
  ['invest_deposit_reversal', 'undo'],
  ['constructor', 'undo'],
])('a %s movement shows the icon %s', (kind, icon) => {
  expect(ledgerIcon(kind)).toBe(icon);
});

test.each([
  [{ peer_reference: 'CT-7', order_no: 1 }, 'CT-7'],
  [{ order_no: 1, request_no: 2 }, 'طلب #1'],
  [{ request_no: 2, deposit_no: 3 }, 'قبض #2'],
  [{ order_no: null, deposit_no: 3 }, 'إيداع #3'],
  [{}, ''],
])('the movement %j', (row, reference) => {
  expect(ledgerRef(row)).toBe(reference);
});

test.each([
  [{ paid_total: '900' }, 850],
  [{ paid_total: 900, wallet_fees_total: 0 }, 900],
  [null, 0],
])('cash paid with the balance %j', (balance, paid) => {
  // Without a fee total in the balance, the readable fee is taken off: 900 − 50 = 850. The
  // unreadable one counts as 0, and the payment without a kind is no fee.
  const payments = [
    { kind: 'wallet_fee', amount: '50' },
    { kind: 'wallet_fee', amount: 'unknown' },
    { kind: null, amount: 100 },
  ];
  expect(cashPaid(balance, payments)).toBe(paid);
});

test.each([
  ['500', 300, { allowed: false, missing: 200 }],
  [500, null, { allowed: false, missing: 500 }],
  [500, '500', { allowed: true, missing: 0 }],
])('a withdrawal of %s with %s available', (amount, available, check) => {
  expect(withdrawalCheck({ amount }, available)).toEqual(check);
});
