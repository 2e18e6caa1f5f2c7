/*
 * Carries a wallet deposit from a pending request to confirmed or declined, and lets a confirmed
 * one be reversed. The owner, the revision and the pending status are checked in waitingDeposit
 * alone, so a deposit has to come through it before it is received or declined. Receiving and
 * reversing also book a ledger movement. Each change raises the revision by one, which makes
 * copies read earlier stale.
 */
import { cents } from '@/domain/cents';
import type { Id } from '@/domain/records/vocabulary';
import type { DepositReceipt } from '@/domain/records/wallet';
import { refuse, serviceOff, stale } from '../world/refusal';
import type { CaptainRow, DepositRow } from '../world/rows';
import type { World } from '../world/world';
import { book } from './ledger';
import { notify } from './notices';

type Captain = Readonly<CaptainRow>;
type Deposit = Readonly<DepositRow>;

export function checkDepositService(captain: Captain) {
  if (!captain.takes_deposits) throw serviceOff('خدمة إيداعات المحفظة متوقفة لحسابك.');
}

/** A customer wants to put cash into her wallet: the captain of her area collects it. */
export function askToDeposit(
  world: World,
  asked: Pick<DepositRow, 'id' | 'captain_id' | 'deposit_no' | 'name' | 'amount'> & Partial<DepositRow>,
): Deposit {
  notify(world, asked.captain_id, {
    kind: 'invest_deposit_new',
    title: 'إيداع محفظة بانتظارك',
    body: `${asked.name} · ${asked.amount}`,
  });
  // The defaults stand before the spread, so whatever the caller passes in asked replaces them,
  // including status and created_at.
  return world.deposits.insert({
    reference: `OV-DEP-${asked.deposit_no}`,
    phone: `0900512${asked.deposit_no}`,
    area: 'كفرسوسة',
    note: null,
    currency: world.settings.get('currency')?.value ?? '',
    status: 'pending',
    revision: 1,
    created_at: world.clock.instant(),
    ...asked,
  });
}

/** The deposit as the captain saw it. Whoever sends an attempt again finds it recorded, and no longer so. */
export function waitingDeposit(world: World, captain: Captain, id: Id, revision: number): Deposit {
  // Comes before the lookup, so a captain whose service is off gets that answer whether or not the
  // deposit exists.
  checkDepositService(captain);
  const deposit = world.deposits.get(id);
  // A missing deposit yields undefined here, so it gets the same refusal as one that belongs to
  // another captain.
  if (deposit?.captain_id !== captain.id) throw refuse('طلب الإيداع غير موجود');
  // A deposit opened at revision 1 stands at 2 once confirmed, so sending the same attempt again
  // ends here and books no second movement.
  if (deposit.revision !== revision || deposit.status !== 'pending')
    throw stale('تغيّر طلب الإيداع منذ فتحته.');
  return deposit;
}

/** The customer's cash joins the captain's custody. */
export function receiveDeposit(
  world: World,
  deposit: Deposit,
  received: number,
  reason: string | null,
): Deposit {
  // Compared in whole hundredths: 100 asked and 99.5 received give 10000 - 9950 = 50, so a reason
  // is required.
  const missing = cents(deposit.amount) - cents(received);
  if (cents(received) / 100 !== received) throw refuse('المبلغ بمنزلتين عشريتين على الأكثر.');
  if (missing < 0) throw refuse('المبلغ المستلم أكبر من المطلوب.');
  // Both sides must agree: a shortfall needs a reason, and an exact amount must come with null.
  if (missing > 0 !== (reason !== null)) throw refuse('سبب الفرق يُكتب عند وجود فرق، وعندها فقط.');
  // Booked before the update, because the custody before and after and the time are copied from
  // the ledger row onto the deposit.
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
    reversed: false,
    revision: deposit.revision + 1,
  });
}

/**
 * The difference is received less requested, so 99.5 of 100 shows as -0.5, the opposite sign of
 * missing in receiveDeposit.
 */
export const receiptOf = (deposit: Deposit): DepositReceipt => ({
  id: deposit.id,
  deposit_no: deposit.deposit_no,
  reference: deposit.reference,
  name: deposit.name,
  requested: deposit.amount,
  received: deposit.received ?? 0,
  difference: (cents(deposit.received) - cents(deposit.amount)) / 100,
  difference_reason: deposit.difference_reason,
  currency: deposit.currency,
  custody_before: deposit.custody_before ?? 0,
  custody_after: deposit.custody_after ?? 0,
  confirmed_at: deposit.confirmed_at ?? '',
});

/**
 * Needs no ledger movement, since a pending deposit has not touched custody yet.
 */
export const declineDeposit = (world: World, deposit: Deposit, reason: string): Deposit =>
  world.deposits.update(deposit.id, {
    status: 'declined',
    decline_reason: reason,
    revision: deposit.revision + 1,
  });

/** The administration takes a recorded deposit back: its own figures stay, the ledger is corrected. */
export function reverseDeposit(world: World, deposit: Deposit): Deposit {
  // The status stays confirmed after a reversal, so the reversed flag is what stops a second one
  // from taking the cash off custody twice.
  if (deposit.status !== 'confirmed' || deposit.reversed) throw refuse('لا إيداع مسجَّلاً هنا ليُصحَّح.');
  book(world, deposit.captain_id, {
    kind: 'invest_deposit_reversal',
    amount: -Number(deposit.received),
    why: `تصحيح إيداع محفظة #${deposit.deposit_no}`,
    party: deposit.name,
    deposit_no: deposit.deposit_no,
  });
  return world.deposits.update(deposit.id, { reversed: true, revision: deposit.revision + 1 });
}
