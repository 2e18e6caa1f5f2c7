import { ascii } from '@/domain/digits';
import type { CompanyFeeSet, FeeArea, FeeBand } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';

/** One band as it is typed. */
export interface BandDraft {
  key: string;
  /** Empty for an open end. */
  to: string;
  fee: string;
}

export interface BandIssue {
  row: number;
  field: 'to' | 'fee';
  message: string;
}

const grouped = new Intl.NumberFormat('en-US', { maximumFractionDigits: 2 });

let bandsMade = 0;

function newBand(to = '', fee = ''): BandDraft {
  bandsMade += 1;
  return { key: `t${bandsMade}`, to, fee };
}

/**
 * A typed amount in lira; NaN when it is none. Unlike the domain's, it takes separators anywhere, as these fields write
 * and rewrite them, and has an upper end.
 */
export function parseAmount(text: string): number {
  const digits = ascii(text.replace(/[\s,٬،]/g, '')).replace('٫', '.');
  return /^\d{1,12}(\.\d{1,2})?$/.test(digits) ? Number(digits) : Number.NaN;
}

export const writtenAmount = (value: number): string => grouped.format(value);

export const draftFromTiers = (tiers: readonly FeeBand[]): BandDraft[] =>
  tiers.map(({ to, fee }) => newBand(to === null ? '' : writtenAmount(to), writtenAmount(fee)));

export const addRow = (rows: readonly BandDraft[]): BandDraft[] => [...rows, newBand()];

/** The band before a removed last one ends where that did. */
export function removeRow(rows: readonly BandDraft[], index: number): BandDraft[] {
  const left = rows.filter((_, other) => other !== index);
  const last = left.at(-1);
  const removed = rows[index];
  if (!last || !removed || index !== rows.length - 1) return left;
  return [...left.slice(0, -1), { ...last, to: removed.to }];
}

/** Where a band begins; NaN while the one before it has no whole end. */
export function rowFrom(rows: readonly BandDraft[], index: number): number {
  if (index === 0) return 0;
  const before = parseAmount(rows[index - 1]?.to ?? '');
  return Number.isInteger(before) ? before + 1 : Number.NaN;
}

function endIssue(to: string, start: number, isLast: boolean): string | null {
  if (to.trim() === '') return isLast ? null : 'اكتب نهاية هذه الشريحة؛ الأخيرة وحدها تبقى «وما فوق»';
  const end = parseAmount(to);
  if (!Number.isInteger(end)) return 'اكتب النهاية مبلغاً صحيحاً بالليرة';
  return end < start ? `النهاية يجب ألا تقل عن البداية (${writtenAmount(start)} ل.س)` : null;
}

/** The bands that the rows describe, and all that keeps them from being saved. */
export function tiersFromDraft(rows: readonly BandDraft[]): { tiers: FeeBand[]; issues: BandIssue[] } {
  const issues: BandIssue[] = [];
  const tiers = rows.map((row, index) => {
    const start = rowFrom(rows, index);
    const end = parseAmount(row.to);
    const fee = parseAmount(row.fee);
    const message = endIssue(row.to, start, index === rows.length - 1);
    if (message) issues.push({ row: index, field: 'to', message });
    if (Number.isNaN(fee)) issues.push({ row: index, field: 'fee', message: 'اكتب رسوم التحصيل بالليرة' });
    return { from: start || 0, to: Number.isNaN(end) ? null : end, fee: fee || 0 };
  });
  return { tiers, issues };
}

export const sameTiers = (a: readonly FeeBand[], b: readonly FeeBand[]): boolean =>
  a.length === b.length &&
  a.every(({ from, to, fee }, index) => {
    const other = b[index];
    return from === other?.from && to === other.to && fee === other.fee;
  });

/** What a company takes in an area of its own fees, or in general without one. */
export function tiersOf(list: readonly CompanyFeeSet[], company: Id, area: Id | null): readonly FeeBand[] {
  const fees = list.find(({ company_id }) => company_id === company);
  const own = area === null ? fees : fees?.exceptions.find(({ area_id }) => area_id === area);
  return own?.tiers ?? [];
}

/** An amount between two bands belongs to the lower one. */
export const feeFor = (tiers: readonly FeeBand[], amount: number): number | undefined =>
  tiers.find(({ from, to }) => from <= amount && (to === null || amount < to + 1))?.fee;

function bandCount(count: number): string {
  if (count === 1) return 'شريحة واحدة';
  if (count === 2) return 'شريحتان';
  return count <= 10 ? `${count} شرائح` : `${count} شريحة`;
}

export const NO_BANDS = 'لم تُحدَّد بعد';

export function tierSummary(tiers: readonly FeeBand[]): string {
  if (tiers.length === 0) return NO_BANDS;
  const fees = tiers.map(({ fee }) => fee);
  const lowest = writtenAmount(Math.min(...fees));
  const highest = writtenAmount(Math.max(...fees));
  const range = lowest === highest ? `${lowest}\u00a0ل.س لكل طلب` : `من ${lowest} إلى ${highest}\u00a0ل.س`;
  return `${bandCount(tiers.length)} · ${range}`;
}

export const placeName = ({ name, province }: FeeArea): string => (province ? `${province} · ${name}` : name);
