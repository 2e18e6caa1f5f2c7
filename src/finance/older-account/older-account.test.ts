/*
 * Tests the week's delivery count and the sections of the older statement, with fixed times and
 * amounts so that the results do not depend on the day they run.
 */
import { testOrder } from '@/domain/order-fixture';
import type { CaptainPayment } from '@/domain/records/captain';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { booksOf, entriesOf, entryDays, totalOf } from './statement-sections';
import { deliveriesOfWeek } from './week';

/**
 * Without a kind this is an ordinary payment; 'wallet_fee' marks the one that must not count as
 * paid.
 */
const payment = (id: string, amount: number, kind?: 'wallet_fee'): CaptainPayment => ({
  id,
  captain_id: 'captain-1',
  created_at: '2025-03-02T08:00:00Z',
  amount,
  kind,
});

test('a delivery late in the evening counts for the next day in Damascus', () => {
  const now = Date.parse('2025-03-08T09:00:00Z');
  const delivered = (delivered_at: string) => ({ status: 'delivered', delivered_at }) as const;
  // 23:30 UTC on the 6th is 02:30 on the 7th in Damascus. March 1st lies before the seven days
  // ending on the 8th, and the returned order has a date but is no delivery.
  const week = deliveriesOfWeek(
    [
      delivered('2025-03-06T23:30:00Z'),
      delivered('2025-03-08T06:00:00Z'),
      delivered('2025-03-01T06:00:00Z'),
      { status: 'returned', delivered_at: '2025-03-08T06:00:00Z' },
    ],
    now,
  );
  expect(week.map(({ day, count }) => `${day.slice(8)}: ${count}`)).toEqual([
    '02: 0',
    '03: 0',
    '04: 0',
    '05: 0',
    '06: 0',
    '07: 1',
    '08: 1',
  ]);
  expect(week.at(-1)).toMatchObject({ label: 'اليوم', isToday: true });
});

test('the snapshot stands in for the statement, and wallet fees are no payments', () => {
  const order = testOrder({ status: 'delivered', delivered_at: '2025-03-02T10:00:00Z' });
  const balance = {
    captain_id: 'captain-1',
    balance: 0,
    delivered_count: 1,
    delivered_total: 60_000,
    paid_total: 12_000,
    fees_total: 5_000,
    peer_net: 0,
  };
  const books = booksOf(
    testSnapshot({
      balance,
      orders: [testOrder(), order],
      payments: [payment('cash', 10_000), payment('fee', 2_000, 'wallet_fee')],
    }),
  );
  // An array in toMatchObject must match in length, so this also proves that the order left at the
  // fixture's defaults is not listed.
  expect(entriesOf(books, 'orders')).toMatchObject([{ amount: 60_000, title: '#101 — سلمى' }]);
  expect(entriesOf(books, 'fees')).toMatchObject([{ amount: 5_000 }]);
  expect(totalOf(books, 'pay')).toBe(10_000);
  // The fee is still listed, hence two entries, but the day's sum leaves out its 2,000.
  expect(entryDays(entriesOf(books, 'pay'))).toMatchObject([{ sum: 10_000, entries: [{}, {}] }]);
});
