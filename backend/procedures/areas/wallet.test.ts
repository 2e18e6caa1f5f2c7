/*
 * Runs the wallet procedures on a freshly seeded world and checks that money moves by exact
 * amounts, and once. Most tests note the custody before a call and compare it afterwards, reading
 * it from the ledger rather than trusting the answer. Refusals are told apart by code: OV409 for a
 * state the captain has not seen, P0001 for a broken rule. Each test opens its own day, so deposit
 * 402 and withdrawal 302 start out waiting.
 */
import type { InvestDeposit, Withdrawal } from '@/domain/records/wallet';
import { custody } from '../../rules/ledger';
import { captains } from '../../seed/people';
import { stableId } from '../../seed/stable-id';
import { workingDay } from '../../seed/working-day';
import { createActs } from '../../steering/acts';
import { createWorld } from '../../world/world';
import { wallet } from './wallet';

/** The seeded day, and the calls of one of its captains. */
function openDay() {
  const world = createWorld(workingDay);
  // The third argument changes only the captain; the user is the first one in the world whoever
  // calls. Unknown and public procedures stop the test with an error of its own, so they cannot
  // pass for a refusal.
  const call = (name: string, parameters: object, who = captains.me): unknown => {
    const captain = world.captains.get(who);
    const [user] = world.users.all();
    const procedure = wallet[name];
    if (!captain || !user || !procedure || procedure.isPublic) throw new Error(`Nobody answers ${name}.`);
    return world.journal.attempt(() =>
      procedure.answer(parameters, { name, world, captain, user, origin: '' }),
    );
  };
  return { world, call, act: createActs(world), cash: () => custody(world, captains.me) };
}

const deposit = stableId('deposit 402'); // 250,000 asked for
const payout = stableId('withdrawal 302'); // 64,000, of which 62,000 for her

/**
 * The defaults describe a confirmation without a difference at revision 1, so each case names only
 * what departs from that.
 */
const receive = (p_received: number, p_reason: string | null = null, p_revision = 1) => ({
  p_id: deposit,
  p_revision,
  p_received,
  p_reason,
});

test('a deposit is received once: custody rises by exactly what was counted', () => {
  const { world, call, act, cash } = openDay();
  const before = cash();
  // The difference is expected as exactly -0.9. Plain floating-point subtraction of 250,000 from
  // 249,999.1 misses that by a tiny fraction, so the rule has to round for this to hold.
  expect(call('captain_confirm_invest_deposit', receive(249_999.1, 'كان معها أقل'))).toMatchObject({
    requested: 250_000,
    received: 249_999.1,
    difference: -0.9,
    custody_before: before,
    custody_after: before + 249_999.1,
  });
  // The very same parameters a second time: the deposit no longer waits at revision 1, so it is
  // refused and custody does not rise twice.
  expect(() => call('captain_confirm_invest_deposit', receive(249_999.1, 'كان معها أقل'))).toThrow(
    expect.objectContaining({ code: 'OV409' }),
  );
  // Reversing takes the money out of custody again but keeps the record: the status stays
  // confirmed, with the amount received beside the reversed mark.
  act.reverse_deposit({ deposit: 402 });
  expect(cash()).toBe(before);
  expect(world.deposits.get(deposit)).toMatchObject({
    status: 'confirmed',
    reversed: true,
    received: 249_999.1,
  });
});

// The amount 100.005 gets past the parameter reader, which allows fractions, and is refused by the
// deposit rule; a reader's refusal would carry 22023 instead of P0001. Cases without a fourth
// member are sent by the captain who owns the deposit.
test.each([
  ['more than was asked for', receive(250_000.01), 'P0001'],
  ['less without a reason', receive(249_000), 'P0001'],
  ['a reason without a difference', receive(250_000, 'لا فرق'), 'P0001'],
  ['parts of a cent', receive(100.005, 'كان معها أقل'), 'P0001'],
  ['an older revision', receive(250_000, null, 0), 'OV409'],
  ["another captain's deposit", receive(250_000), 'P0001', captains.colleague],
])('a confirmation with %s changes nothing', (_, parameters, code, who = captains.me) => {
  const { world, call, cash } = openDay();
  const before = cash();
  expect(() => call('captain_confirm_invest_deposit', parameters, who)).toThrow(
    expect.objectContaining({ code }),
  );
  // A refusal must leave both sides alone: the custody, and the deposit still waiting.
  expect([cash(), world.deposits.get(deposit)?.status]).toEqual([before, 'pending']);
});

test('a declined deposit moves no money and stands among the finished ones', () => {
  const { call, cash } = openDay();
  const before = cash();
  const declined = { p_id: deposit, p_revision: 1, p_reason: 'لم تردّ على الاتصال' };
  expect(call('captain_decline_invest_deposit', declined)).toMatchObject({ status: 'declined' });
  // A deposit is finished once it is no longer pending, so a declined one stands under 'done'
  // although custody did not change.
  expect(call('captain_invest_deposits', { p_state: 'done', p_offset: 0 })).toMatchObject({
    custody: before,
    rows: expect.arrayContaining([expect.objectContaining<Partial<InvestDeposit>>({ id: deposit })]),
  });
});

test('a payout takes the whole amount off the custody, once, and only as the captain saw it', () => {
  const { call, cash } = openDay();
  const before = cash();
  const pay = (p_expected_net: number, p_revision: number) =>
    call('captain_confirm_pickup', { p_id: payout, p_expected_net, p_revision });
  // Either mismatch is enough: a net of 61,000 instead of 62,000, or the right net with revision
  // 0.
  expect(() => pay(61_000, 1)).toThrow(expect.objectContaining({ code: 'OV409' }));
  expect(() => pay(62_000, 0)).toThrow(expect.objectContaining({ code: 'OV409' }));
  // Custody falls by the full 64,000, not by the net of 62,000 that the captain confirms.
  expect(pay(62_000, 1)).toMatchObject<Partial<Withdrawal>>({
    state: 'delivered',
    custody_before: before,
    custody_after: before - 64_000,
  });
  // Now it is the state that refuses, and the message says that it was delivered before.
  expect(() => pay(62_000, 2)).toThrow('سُلّم طلب القبض هذا من قبل');
  // This call sends no revision. The net matches, but the custody does not cover the amount, and
  // the last line shows that nothing was taken.
  expect(() =>
    call('captain_deliver_withdrawal', { p_id: stableId('withdrawal 308'), p_expected_net: 2_398_000 }),
  ).toThrow('عهدتك أقل');
  expect(cash()).toBe(before - 64_000);
});

test('a withdrawal moves through its stages, to a colleague of the province, and no further', () => {
  const { call } = openDay();
  const list = (p_state: string, who?: string) => call('captain_pickups', { p_state, p_offset: 0 }, who);
  const stage = (p_stage: string, p_note: string | null) =>
    call('captain_withdrawal_stage', { p_id: payout, p_stage, p_note });
  const give = (p_captain: string) =>
    call('captain_assign_withdrawal', { p_id: payout, p_captain, p_note: 'أقرب إليك' });
  const id = expect.objectContaining({ id: payout });

  // The parameter reader lets null through for a note; it is the rule for 'other' that demands
  // one.
  expect(() => stage('other', null)).toThrow('اكتب الملاحظة');
  expect(list('new')).toMatchObject({ counts: { new: 2, in_progress: 1, cancelled: 1 } });
  stage('in_progress', null);
  // One withdrawal moved from new to in_progress, so 2 and 1 become 1 and 2. The counts cover the
  // states beyond the one asked for.
  expect(list('in_progress')).toMatchObject({
    counts: { new: 1, in_progress: 2, cancelled: 1 },
    rows: expect.arrayContaining([id]),
  });

  expect(() => give(captains.faraway)).toThrow('لا يستقبل');
  give(captains.neighbour);
  // Handing over takes the withdrawal off the first captain's list, and it starts as 'new' with
  // the colleague although it was in progress before.
  expect(list('all')).toMatchObject({ rows: expect.not.arrayContaining([id]) });
  expect(list('all', captains.neighbour)).toMatchObject({
    rows: [{ id: payout, state: 'new', handoff_note: 'أقرب إليك' }],
  });
  expect(() => stage('closed', null)).toThrow('لم يعد معك');
});
