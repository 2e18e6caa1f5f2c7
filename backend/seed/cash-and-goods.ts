import { book } from '../rules/ledger';
import { notify } from '../rules/notices';
import { payOut, receiveDeposit } from '../rules/wallet';
import type { Acts } from '../steering/acts';
import type { DepositRow, WithdrawalRow } from '../world/rows';
import type { World } from '../world/world';
import type { Calendar, Moment } from './history';
import { captains } from './people';
import { stableId } from './stable-id';

function askForPayout(
  world: World,
  no: number,
  name: string,
  amount: number,
  more: Partial<WithdrawalRow> = {},
) {
  const fee = 2_000;
  return world.withdrawals.insert({
    id: stableId(`withdrawal ${no}`),
    captain_id: captains.me,
    request_no: no,
    name,
    phone: `0900512${no}`,
    area: 'المزة',
    amount,
    net: amount - fee,
    fee,
    stage: null,
    state: 'new',
    requested_at: world.clock.instant(),
    revision: 1,
    ...more,
  });
}

function askToDeposit(world: World, no: number, name: string, amount: number): Readonly<DepositRow> {
  notify(world, captains.me, {
    kind: 'invest_deposit_new',
    title: 'إيداع محفظة بانتظارك',
    body: `${name} · ${amount}`,
  });
  return world.deposits.insert({
    id: stableId(`deposit ${no}`),
    captain_id: captains.me,
    deposit_no: no,
    reference: `OV-DEP-${no}`,
    name,
    phone: `0900512${no}`,
    area: 'كفرسوسة',
    note: null,
    amount,
    currency: 'ل.س',
    status: 'pending',
    revision: 1,
    created_at: world.clock.instant(),
  });
}

/** The captain's cash and goods of the last days: what came in, what went out, what waits. */
export function cashAndGoods(world: World, act: Acts, { daysAgo, today }: Calendar): Moment[] {
  const { me } = captains;
  return [
    {
      at: daysAgo(20, 8),
      happens: () =>
        book(world, me, {
          kind: 'adjustment',
          amount: 350_000,
          why: 'رصيد مرحّل من السجل السابق',
          source: 'backfill',
          backfilled: true,
        }),
    },
    { at: daysAgo(5, 18), happens: () => act.book_payment({ amount: 300_000, note: 'تسديد أسبوعي' }) },
    { at: daysAgo(1, 17), happens: () => act.book_payment({ amount: 120_000.5, note: 'تسديد جزئي' }) },
    {
      at: daysAgo(3, 16),
      happens: () => payOut(world, askForPayout(world, 301, 'نور الهاشمي', 85_000)),
    },
    { at: today(0.1), happens: () => askForPayout(world, 302, 'سحر الأتاسي', 64_000) },
    {
      at: today(0.15),
      happens: () =>
        askForPayout(world, 303, 'ميس الريم', 150_000, { stage: 'no_answer', state: 'no_answer' }),
    },
    {
      at: daysAgo(2, 15),
      happens: () => receiveDeposit(world, askToDeposit(world, 401, 'أم رامي', 200_000), 200_000, null),
    },
    { at: today(0.28), happens: () => askToDeposit(world, 402, 'هالة المصري', 250_000) },
  ];
}
