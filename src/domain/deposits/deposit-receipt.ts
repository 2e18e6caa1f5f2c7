/*
 * Builds the receipt of a wallet deposit from two sources and turns it into figures and text. A
 * server reply to a confirmation goes through confirmOutcome, a stored row through receiptOf, and
 * both give null unless the evidence is complete. The resulting receipt feeds custodyChange, which
 * checks the movement of custody, and receiptShareText, which writes the message to share.
 * Differences are taken in whole cents and divided by 100 only at the end. The code keeps no state
 * between calls.
 */
import { cents } from '@/domain/cents';
import { date } from '@/domain/date-text';
import { money } from '@/domain/money';
import { isNumeric, isRecord, numberOr } from '@/domain/received-values';
import type { DepositReceipt, InvestDeposit } from '@/domain/records/wallet';
import { depositReversed } from './deposit';
import { differenceWords } from './received-amount';

export type CustodyChange = {
  before: number;
  after: number;
  delta: number;
  direction: 'up' | 'down' | 'none';
  /** The custody moved by exactly what was received. */
  matches: boolean;
};

/**
 * Subtracting cents instead of the raw amounts avoids floating-point residue: 999.99 received of
 * 1000 is 99999 - 100000 = -1 cent, so -0.01.
 */
const differenceOf = (received: unknown, requested: unknown): number =>
  (cents(received) - cents(requested)) / 100;

/**
 * An empty reference falls back as well as a missing one, so deposit 12 reads OV-DEP-12. Keep the
 * pattern equal to the one in depositReference, or the same deposit would carry two names.
 */
const referenceOf = (reference: unknown, depositNo: unknown): string =>
  String(reference || `OV-DEP-${depositNo}`);

/** The receipt in the answer to a confirmation, or null when the answer proves nothing. */
export function confirmOutcome(reply: unknown): DepositReceipt | null {
  // The reply is untyped, so its shape is tested before any field is used. Without an id and a
  // confirmation time there is no proof that the receipt was recorded.
  if (!isRecord(reply) || typeof reply.id !== 'string' || !reply.confirmed_at) return null;
  const { requested, received, difference, custody_before, custody_after } = reply;
  // These four figures are tested before conversion, because Number alone would turn null into 0
  // and a missing value into NaN. The difference is left out of the test since it can be worked
  // out from the other two.
  if (![requested, received, custody_before, custody_after].every(isNumeric)) return null;
  return {
    id: reply.id,
    deposit_no: Number(reply.deposit_no),
    reference: referenceOf(reply.reference, reply.deposit_no),
    name: String(reply.name ?? ''),
    requested: Number(requested),
    received: Number(received),
    difference: numberOr(difference, differenceOf(received, requested)),
    difference_reason: reply.difference_reason ? String(reply.difference_reason) : null,
    currency: String(reply.currency ?? ''),
    custody_before: Number(custody_before),
    custody_after: Number(custody_after),
    confirmed_at: String(reply.confirmed_at),
  };
}

/** The receipt of a deposit that was confirmed before. */
export function receiptOf(row: InvestDeposit | null | undefined): DepositReceipt | null {
  // The optional chaining lets a null or undefined row fail the status test, so both end here as
  // null.
  if (row?.status !== 'confirmed' || !row.confirmed_at) return null;
  const { amount, received, custody_before, custody_after } = row;
  // A confirmed row still gives no receipt if one of these figures is not numeric.
  if (![received, custody_before, custody_after].every(isNumeric)) return null;
  return {
    id: row.id,
    deposit_no: row.deposit_no,
    reference: referenceOf(row.reference, row.deposit_no),
    name: row.name,
    requested: Number(amount),
    received: Number(received),
    difference: differenceOf(received, amount),
    difference_reason: row.difference_reason || null,
    currency: row.currency,
    custody_before: Number(custody_before),
    custody_after: Number(custody_after),
    confirmed_at: row.confirmed_at,
    reversed: depositReversed(row),
  };
}

/**
 * The guard looks at the status alone; the other fields keep whatever the reply held.
 */
const isDeclined = (reply: unknown): reply is InvestDeposit => isRecord(reply) && reply.status === 'declined';

export const declineOutcome = (reply: unknown): InvestDeposit | null => (isDeclined(reply) ? reply : null);

/**
 * Custody going from 500 to 1500 gives a delta of 100000 cents, shown as 1000 and "up"; it matches
 * only if 1000 was received. The comparison stays in cents, so fractions cannot spoil the
 * equality.
 */
export function custodyChange(receipt: DepositReceipt): CustodyChange {
  const delta = cents(receipt.custody_after) - cents(receipt.custody_before);
  return {
    before: Number(receipt.custody_before),
    after: Number(receipt.custody_after),
    delta: delta / 100,
    direction: delta === 0 ? 'none' : delta > 0 ? 'up' : 'down',
    matches: delta === cents(receipt.received),
  };
}

/**
 * A difference that rounds to zero cents, such as 0.004, yields no lines, and then a stored reason
 * is not printed either.
 */
function differenceLines({ difference, difference_reason, currency }: DepositReceipt): string[] {
  if (cents(difference) === 0) return [];
  const words = `الفرق: ${differenceWords(difference, currency)}`;
  return difference_reason ? [words, `سبب الفرق: ${difference_reason}`] : [words];
}

export function receiptShareText(receipt: DepositReceipt): string {
  const { reference, name, requested, received, currency, confirmed_at, reversed } = receipt;
  const confirmed = date(confirmed_at);
  // Optional parts are spread as empty arrays when absent, so the join leaves no blank lines. A
  // receipt from confirmOutcome carries no reversed flag and therefore gets no correction line.
  return [
    `Olvessa · ${reference}`,
    'وصل استلام إيداع محفظة',
    `صاحبة الطلب: ${name}`,
    `المبلغ المطلوب: ${money(requested, currency)}`,
    `المبلغ المستلم: ${money(received, currency)}`,
    ...differenceLines(receipt),
    ...(confirmed ? [confirmed] : []),
    ...(reversed ? ['صحّحت الإدارة هذا الإيداع بعد تسجيله.'] : []),
  ].join('\n');
}
