/*
 * Books the captain's opening balance and two later payments. The 350,000 must equal the
 * carried-over amount in the account history, whose weekly payments subtract it from custody.
 */
import { book } from '../rules/ledger';
import type { Acts } from '../steering/acts';
import type { World } from '../world/world';
import type { Calendar, Moment } from './history';
import { captains } from './people';

/** The captain's cash of the last days, beside what orders and customers bring. */
export const cashAndGoods = (world: World, act: Acts, { daysAgo }: Calendar): Moment[] => [
  {
    at: daysAgo(20, 8),
    // Dated before those weekly payments, which would otherwise subtract a balance not yet booked.
    happens: () =>
      book(world, captains.me, {
        kind: 'adjustment',
        amount: 350_000,
        why: 'رصيد مرحّل من السجل السابق',
        source: 'backfill',
        backfilled: true,
      }),
  },
  { at: daysAgo(5, 18), happens: () => act.book_payment({ amount: 300_000, note: 'تسديد أسبوعي' }) },
  { at: daysAgo(1, 17), happens: () => act.book_payment({ amount: 120_000.5, note: 'تسديد جزئي' }) },
];
