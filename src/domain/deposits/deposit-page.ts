/*
 * Turns an unknown value into a typed page of deposits, or undefined, and derives counts, sums and
 * lookups from such pages. The readers accept a missing page, so they can be called before
 * anything is loaded. Offset, total and row count together tell whether a page holds its whole
 * list; without that, the sum and the search answer that they don't know.
 */
import { cents } from '@/domain/cents';
import { isNumeric, isRecord, numberOr } from '@/domain/received-values';
import type { InvestDeposit, InvestDepositPage } from '@/domain/records/wallet';
import { depositWaiting } from './deposit';

export type DepositTabKey = 'open' | 'done';

/** Whether the captain's account offers the deposits, and how many wait. */
export type DepositEntry = { visible: boolean; open: number };

type MaybePage = InvestDepositPage | null | undefined;

export const depositTabs: { key: DepositTabKey; label: string }[] = [
  { key: 'open', label: 'بانتظار الاستلام' },
  { key: 'done', label: 'المنتهية' },
];

/**
 * Proves only the id and the amount, which may be numeric text; the other fields of a row remain
 * unchecked.
 */
const isDeposit = (row: unknown): row is InvestDeposit =>
  isRecord(row) && typeof row.id === 'string' && isNumeric(row.amount);

export function validDepositPage(value: unknown): InvestDepositPage | undefined {
  if (!isRecord(value) || !isRecord(value.counts)) return undefined;
  const { custody, counts, currency, total, offset, rows } = value;
  if (![custody, counts.open, counts.done].every(isNumeric)) return undefined;
  // One bad row refuses the whole page instead of being dropped from it.
  if (!Array.isArray(rows) || !rows.every(isDeposit)) return undefined;
  return {
    custody: Number(custody),
    currency: String(currency ?? ''),
    counts: { open: Number(counts.open), done: Number(counts.done) },
    total: numberOr(total, rows.length),
    offset: numberOr(offset, 0),
    rows,
  };
}

export const depositCounts = (page: MaybePage): InvestDepositPage['counts'] | null =>
  page ? { open: page.counts.open, done: page.counts.done } : null;

/** The sum of all waiting amounts, known only while the page holds every one of them. */
export function openTotal(page: MaybePage): number | null {
  // A missing page has no offset and ends here too. An empty page with a total of 0 passes and
  // sums to 0, not null.
  if (page?.offset !== 0 || page.rows.length !== page.total || !page.rows.every(depositWaiting)) {
    return null;
  }
  // Whole cents are added and divided once at the end, so no binary remainders build up.
  return page.rows.reduce((sum, deposit) => sum + cents(deposit.amount), 0) / 100;
}

export function depositEntry(page: MaybePage): DepositEntry {
  // Negative counts are raised to 0, so one can't cancel out the other in the sum that decides
  // visibility.
  const open = Math.max(0, numberOr(page?.counts.open, 0));
  const done = Math.max(0, numberOr(page?.counts.done, 0));
  return { visible: open + done > 0, open };
}

const isWhole = (page: MaybePage): boolean => !!page && page.offset === 0 && page.rows.length >= page.total;

/** Null when the deposit is surely no longer the captain's, undefined while the lists cannot tell. */
export function locateDeposit(
  id: string,
  open: MaybePage,
  done: MaybePage,
): InvestDeposit | null | undefined {
  // Open deposits come first, so an id present in both lists gives the open one. Absence proves
  // something only when both lists are whole.
  const found = [open, done].flatMap((page) => page?.rows ?? []).find((deposit) => deposit.id === id);
  return found ?? (isWhole(open) && isWhole(done) ? null : undefined);
}
