/*
 * Brings the result of a confirm or decline attempt into one shape, Outcome, whichever way it was
 * learned. outcomeOf reads the direct reply; recorded reads the deposit's row after an attempt has
 * failed, so both paths can end in the same handling. failureOf flattens a thrown value into plain
 * fields, and doneRow merges a receipt into a row. lateNotice puts the attempt, its outcome and
 * any refusal into one sentence. Nothing here keeps state.
 */
import { AccessError, NetworkError, RefusalError } from '@/core/backend/errors';
import { confirmOutcome, declineOutcome, receiptOf } from '@/domain/deposits/deposit-receipt';
import { depositReference } from '@/domain/deposits/deposit-reference';
import type { DepositFailure, DepositRefusal } from '@/domain/deposits/deposit-refusal';
import { isolated } from '@/domain/isolated';
import { money } from '@/domain/money';
import type { DepositReceipt, InvestDeposit } from '@/domain/records/wallet';
import type { Attempt } from './desk-state';

/** What an attempt has come to on the server: recorded, or not (yet). */
export type Outcome = { receipt: DepositReceipt } | { declined: InvestDeposit } | null;

export function outcomeOf({ action }: Attempt, reply: unknown): Outcome {
  if (action === 'confirm') {
    const receipt = confirmOutcome(reply);
    // A reply that holds no receipt passes through as null, which means not recorded as far as is
    // known.
    return receipt && { receipt };
  }
  const declined = declineOutcome(reply);
  return declined && { declined };
}

/** The same, read from the lists after an attempt has failed. */
export function recorded({ action }: Attempt, found: InvestDeposit | null | undefined): Outcome {
  if (action === 'confirm') {
    const receipt = receiptOf(found);
    return receipt && { receipt };
  }
  // Only a declined row proves a decline: a missing row, or one in another status such as
  // confirmed, gives null.
  return found?.status === 'declined' ? { declined: found } : null;
}

/**
 * Accepts whatever was thrown: a plain string, for instance, gives a null code, an empty message
 * and both flags false.
 */
export const failureOf = (error: unknown): DepositFailure => ({
  code: error instanceof RefusalError ? error.code : null,
  message: error instanceof Error ? error.message : '',
  network: error instanceof NetworkError,
  access: error instanceof AccessError,
});

/**
 * The spread comes first so that the receipt's values win over the row's old ones; the given row
 * itself is not altered.
 */
export const doneRow = (deposit: InvestDeposit, receipt: DepositReceipt): InvestDeposit => ({
  ...deposit,
  status: 'confirmed',
  status_label: 'تم الاستلام',
  reversed: false,
  received: receipt.received,
  difference_reason: receipt.difference_reason,
  custody_before: receipt.custody_before,
  custody_after: receipt.custody_after,
  confirmed_at: receipt.confirmed_at,
});

/** What a captain who has left the screen is told about an attempt. */
export function lateNotice(
  { deposit }: Attempt,
  outcome: Outcome,
  refusal: DepositRefusal | undefined,
  currency: string,
): string {
  if (outcome && 'receipt' in outcome) {
    const { receipt } = outcome;
    return `تم استلام الإيداع ${isolated(depositReference(receipt))}: ${money(receipt.received, currency)}. زادت عهدتك بالمبلغ نفسه.`;
  }
  if (outcome) return `سُجّل تعذّر استلام الإيداع ${depositReference(outcome.declined)}. لم تتغيّر عهدتك.`;
  const reference = depositReference(deposit);
  // After a network failure, or with no refusal at all, the server may still have recorded the
  // attempt, so the text asks the captain to check first.
  return refusal && refusal.kind !== 'network'
    ? `لم يُسجَّل الإيداع ${reference}: ${refusal.title}. افتح «إيداعات المحفظة».`
    : `لم يتأكد تسجيل الإيداع ${reference}. افتح «إيداعات المحفظة» وتحقق منه قبل أي شيء آخر.`;
}
