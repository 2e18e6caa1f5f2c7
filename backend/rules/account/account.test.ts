/*
 * Runs the account rules on a seeded world and compares figures that several functions derive from
 * the same ledger. The first test takes one period through the overview, the log, the statements
 * and the payment breakdown, which must agree. The second follows a round from its preview over a
 * late movement to its closing, and then looks at the preview after it.
 */
import { custodySteps, stepsGap } from '@/domain/account/account';
import { damascusDay, shiftDay } from '@/domain/damascus';
import { captains } from '../../seed/people';
import { workingDay } from '../../seed/working-day';
import { createWorld } from '../../world/world';
import { book, custody, sum } from '../ledger';
import { custodyLog } from './custody-log';
import { accountOverview, paymentBreakdown } from './overview';
import { periodOf } from './period';
import { closeRound, previewRound } from './rounds';
import { issueStatement } from './statements';

function openDay() {
  const world = createWorld(workingDay);
  const captain = world.captains.get(captains.me);
  if (!captain) throw new Error('The captain is missing.');
  return { world, captain };
}

// The numbers are days back from today for the first and the last day: 9 and 3 make a period of
// seven days that ended three days ago.
test.each([
  ['today', 0, 0],
  ['a week', 6, 0],
  ['the whole ledger', 40, 0],
  ['days in its middle', 9, 3],
  ['days before it', 60, 50],
])('the figures of %s are the same wherever they stand', (_, first, last) => {
  const { world, captain } = openDay();
  const today = damascusDay(world.clock.now());
  const period = periodOf(world, shiftDay(today, -first), shiftDay(today, -last));
  const overview = accountOverview(world, captain.id, period);
  const statement = issueStatement(world, captain, period, 'all');
  const log = custodyLog(world, captain.id, period, { kind: null, direction: null, search: '' });

  const { opening, closing, flow, wages } = overview;
  expect(sum([opening, flow.in, -Number(flow.out)])).toBe(closing);
  expect(stepsGap(custodySteps(overview))).toBe(0);
  expect(statement).toMatchObject({ opening, closing, total_in: flow.in, total_out: flow.out });
  // A statement of kind `all` has one row for each movement, so its length must equal the count in
  // the log.
  expect(log).toMatchObject({ opening, closing, day: { ...flow, count: statement.rows.length } });

  const totalOf = (kind: 'pickups' | 'payments' | 'wages') => issueStatement(world, captain, period, kind);
  expect(totalOf('pickups').total_out).toBe(overview.pickups.deducted);
  expect(totalOf('payments').total_out).toBe(overview.payments.total);
  expect(totalOf('wages').total_in).toBe(sum([wages.delivery, wages.pickup]));
  // `company` is the ledger amount of a collection, so the methods add up to the collected total
  // only while each payment method in use has a row.
  const { methods } = paymentBreakdown(world, captain.id, period);
  expect(sum(methods.map((method) => method.company))).toBe(overview.orders.collected);
});

test('a round holds what its captain has seen, and the next one begins where it ended', () => {
  const { world, captain } = openDay();
  const seen = previewRound(world, captain);
  const { money } = seen;
  const plus = [money.opening, money.collections, money.invest_deposits, money.peer_in, money.adjustments];
  const minus = [money.peer_out, money.pickups, money.payments, money.wallet_fees];
  expect(sum([...plus, ...minus.map((amount) => -Number(amount))])).toBe(custody(world, captain.id));
  expect(seen.returns).toMatchObject([{ status: 'cancelled', pieces: 1 }]);

  // This booking gives the ledger a higher last seq than the captain has seen, so closing with the
  // old one must fail and a new preview is needed.
  book(world, captain.id, { kind: 'adjustment', amount: -500, why: 'فرق' });
  expect(() => closeRound(world, captain, seen.last_seq)).toThrow('تغيّرت حركات العهدة');
  const changed = previewRound(world, captain);
  const closed = closeRound(world, captain, changed.last_seq);
  expect(closed.snapshot.money.closing).toBe(custody(world, captain.id));
  // The new window starts one millisecond after the closing, so it is empty even if the clock has
  // not moved in between.
  expect(previewRound(world, captain)).toMatchObject({
    from: closed.period_to,
    delivered: [],
    returns: [],
    previous: { round_no: closed.round_no, status: 'submitted' },
    money: { opening: closed.snapshot.money.closing, adjustments: 0 },
  });
});
