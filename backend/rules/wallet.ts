/*
 * Closes withdrawals and deposits by moving cash through the captain's custody. Both functions
 * first call book, then copy the balances and the instant it returns into their own row, so that
 * the row and the booking agree. The revision rises by one with each change.
 */
import type { DepositRow, WithdrawalRow } from '../world/rows';
import type { World } from '../world/world';
import { book } from './ledger';

/** The marketer has her money: the whole amount leaves the captain's custody. */
export function payOut(world: World, withdrawal: Readonly<WithdrawalRow>): Readonly<WithdrawalRow> {
  // Negative, because the cash leaves. The whole amount is booked; net and fee only go along as
  // details.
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
    delivered_at: at,
    custody_before: before,
    custody_after: after,
    revision: withdrawal.revision + 1,
  });
}

/** The customer's cash joins the captain's custody. */
export function receiveDeposit(
  world: World,
  deposit: Readonly<DepositRow>,
  received: number,
  reason: string | null,
): Readonly<DepositRow> {
  // Books what was really received, and the same number goes into the row with the reason for a
  // difference.
  const { before, after, at } = book(world, deposit.captain_id, {
    kind: 'invest_deposit',
    amount: received,
    why: `إيداع محفظة #${deposit.deposit_no}`,
    party: deposit.name,
    deposit_no: deposit.deposit_no,
  });
  return world.deposits.update(deposit.id, {
    status: 'confirmed',
    confirmed_at: at,
    received,
    difference_reason: reason,
    custody_before: before,
    custody_after: after,
    revision: deposit.revision + 1,
  });
}
