/*
 * Carries a marketer's cash withdrawal from request to its end: a row starts as new with one
 * captain, may pass through stages or to another captain, and finishes delivered or cancelled. The
 * functions hold no state of their own; the rows live in the world, and each update writes the
 * given row's revision plus one. Ownership and finished states are checked in openWithdrawal and
 * staleness in unchanged, not in the functions that write, so a caller that needs those checks
 * runs them first.
 */
import type { Id } from '@/domain/records/vocabulary';
import type { WithdrawalStage } from '@/domain/records/wallet';
import { refuse, stale } from '../world/refusal';
import type { CaptainRow, WithdrawalRow } from '../world/rows';
import type { World } from '../world/world';
import { book, custody } from './ledger';
import { notify } from './notices';
import { colleagues } from './orders/handoffs';

type Captain = Readonly<CaptainRow>;
type Withdrawal = Readonly<WithdrawalRow>;

/**
 * Comes off what the marketer receives, not off what leaves the captain: a request for 85,000 has
 * a net of 83,000.
 */
const PAYOUT_FEE = 2_000;

/** A marketer wants her earnings in cash: the captain of her area brings them. */
export function askForPayout(
  world: World,
  asked: Pick<WithdrawalRow, 'id' | 'captain_id' | 'request_no' | 'name' | 'amount'>,
): Withdrawal {
  notify(world, asked.captain_id, {
    kind: 'pickup_new',
    title: 'طلب قبض بانتظارك',
    body: `${asked.name} · ${asked.amount}`,
  });
  return world.withdrawals.insert({
    phone: `0900512${asked.request_no}`,
    area: 'المزة',
    net: asked.amount - PAYOUT_FEE,
    fee: PAYOUT_FEE,
    stage: null,
    state: 'new',
    requested_at: world.clock.instant(),
    revision: 1,
    ...asked,
  });
}

export const isFinished = ({ state }: Withdrawal): boolean => state === 'delivered' || state === 'cancelled';

/** The captain's withdrawals, those that wait first and the newest of each before the others. */
export const withdrawalsOf = (world: World, captain: Captain): Withdrawal[] =>
  world.withdrawals
    .where((one) => one.captain_id === captain.id)
    .sort(
      (a, b) =>
        Number(isFinished(a)) - Number(isFinished(b)) ||
        Date.parse(b.requested_at) - Date.parse(a.requested_at),
    );

export function openWithdrawal(world: World, captain: Captain, id: Id): Withdrawal {
  const withdrawal = world.withdrawals.get(id);
  // An unknown id gives undefined here, so it gets the same refusal as another captain's
  // withdrawal. Past this line the row is known to exist.
  if (withdrawal?.captain_id !== captain.id) throw refuse('طلب القبض لم يعد معك.');
  if (withdrawal.state === 'delivered') throw refuse('سُلّم طلب القبض هذا من قبل.');
  if (withdrawal.state === 'cancelled') throw refuse('أُلغي طلب القبض هذا.');
  return withdrawal;
}

/** What the captain agreed to pay out is what the marketer still gets. */
export function unchanged(withdrawal: Withdrawal, net: number, revision = withdrawal.revision): Withdrawal {
  // When the caller passes no revision, the default is the row's own, so only the net is compared.
  if (withdrawal.revision !== revision || withdrawal.net !== net)
    throw stale('تغيّر طلب القبض منذ فتحته. راجعه ثم أعد التأكيد.');
  return withdrawal;
}

/**
 * Stage and state receive the same value here, while every other change in this module sets the
 * stage back to null.
 */
export function markStage(
  world: World,
  withdrawal: Withdrawal,
  stage: WithdrawalStage,
  note: string | null,
): Withdrawal {
  if (stage === 'other' && note === null) throw refuse('اكتب الملاحظة.');
  return world.withdrawals.update(withdrawal.id, {
    stage,
    state: stage,
    stage_note: note,
    revision: withdrawal.revision + 1,
  });
}

/** The money goes back to the marketer's balance; the captain never had it. */
export const cancelWithdrawal = (world: World, withdrawal: Withdrawal, reason: string): Withdrawal =>
  world.withdrawals.update(withdrawal.id, {
    state: 'cancelled',
    stage: null,
    stage_note: reason,
    decided_at: world.clock.instant(),
    revision: withdrawal.revision + 1,
  });

/** Another captain takes it over and begins afresh. */
export function assignWithdrawal(
  world: World,
  withdrawal: Withdrawal,
  from: Captain,
  to: Id,
  note: string,
): Withdrawal {
  if (!colleagues(world, from).some((other) => other.id === to))
    throw refuse('هذا الكابتن لا يستقبل طلبات محافظتك.');
  notify(world, to, {
    kind: 'pickup_assigned',
    title: 'طلب قبض أُسند إليك',
    body: `#${withdrawal.request_no} · من ${from.name}`,
  });
  // The stage and its note told of the former captain's attempt, so both are cleared; amount, net
  // and fee stay as they were agreed.
  return world.withdrawals.update(withdrawal.id, {
    captain_id: to,
    stage: null,
    state: 'new',
    stage_note: null,
    handoff_from: from.name,
    handoff_note: note,
    revision: withdrawal.revision + 1,
  });
}

/** The marketer has her money: the whole amount leaves the captain's custody. */
export function payOut(world: World, withdrawal: Withdrawal): Withdrawal {
  // The fee counts too: for 85,000 a custody of 84,000 is refused although the net is 83,000, and
  // exactly 85,000 passes.
  if (withdrawal.amount > custody(world, withdrawal.captain_id)) throw refuse('عهدتك أقل من المبلغ الكامل.');
  // Booking comes before the update because the row keeps the balances and the instant that the
  // ledger entry returns.
  const { before, after, at } = book(world, withdrawal.captain_id, {
    kind: 'pickup_payout',
    amount: -withdrawal.amount,
    why: `صرف طلب القبض #${withdrawal.request_no}`,
    party: withdrawal.name,
    request_no: withdrawal.request_no,
    net: withdrawal.net,
    fee: withdrawal.fee,
  });
  return world.withdrawals.update(withdrawal.id, {
    state: 'delivered',
    stage: null,
    decided_at: at,
    delivered_at: at,
    custody_before: before,
    custody_after: after,
    revision: withdrawal.revision + 1,
  });
}
