/*
 * Pins the shared text of a receipt line by line, including the invisible left-to-right marks and
 * the kind of minus sign.
 */
import type { CustodyEntry } from '@/domain/records/custody';
import { receiptText } from './receipt-text';

const entry: CustodyEntry = {
  seq: 57,
  at: '2025-01-07T09:05:00Z',
  kind: 'admin_payment',
  title: 'تسديد للإدارة',
  amount: '-120000.5',
  before: 100_000,
  after: -20_000.5,
  why: 'استلمت الإدارة هذا المبلغ منك.',
  backfilled: false,
};

test('a shared receipt says the amounts, each sign before its digits', () => {
  // The third line, the time, is skipped. An empty currency leaves the bare figures.
  const [number, amount, , balances, why] = receiptText(entry, '').split('\n');
  expect([number, amount, balances, why]).toEqual([
    'Olvessa · #57',
    'تسديد للإدارة: \u200e−120,000.5',
    'قبل 100,000 · بعد \u200e-20,000.5',
    'استلمت الإدارة هذا المبلغ منك.',
  ]);
  // A reference takes the place of the number, and a positive amount gets a plus.
  expect(receiptText({ ...entry, reference: 'OV-7', amount: 5 }, 'ل.س')).toMatch(
    /^Olvessa · OV-7\n.*: \u200e\+5\u00a0ل\.س\n/,
  );
});
