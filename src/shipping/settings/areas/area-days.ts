import { shippingDaysValid } from '@/domain/carriers/carrier-stock';
import { ascii } from '@/domain/digits';
import type { ShippingArea } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';

/** The day counts of an area as they are typed. */
export interface DayTexts {
  pickup: string;
  back: string;
}

export type DayDrafts = Readonly<Record<Id, DayTexts>>;

const MOST_DAYS = 120;

/** A typed day count; NaN when it is none. */
export function parseDays(text: string): number {
  const digits = ascii(text).trim();
  return /^\d{1,3}$/.test(digits) ? Number(digits) : Number.NaN;
}

/** The first thing wrong with a pair of day counts. */
export function daysIssue(pickup: number, back: number): string | null {
  if (!Number.isInteger(pickup) || !Number.isInteger(back)) return 'اكتب عددين صحيحين.';
  if (pickup < 1 || back > MOST_DAYS) return 'الأيام من 1 إلى 120.';
  return shippingDaysValid(pickup, back) ? null : 'يوم الاستلام يجب أن يسبق يوم الاسترداد.';
}

export const textsIssue = ({ pickup, back }: DayTexts) => daysIssue(parseDays(pickup), parseDays(back));

/** A day more or less; what is no number counts from 0. */
export const steppedDays = (text: string, step: 1 | -1): string =>
  String(Math.min(MOST_DAYS, Math.max(1, (parseDays(text) || 0) + step)));

export const textsOf = (area: ShippingArea, drafts: DayDrafts): DayTexts =>
  drafts[area.area_id] ?? { pickup: String(area.pickup_days), back: String(area.return_days) };

/** The areas whose typed days differ from the saved ones. */
export const changedAreas = (areas: readonly ShippingArea[], drafts: DayDrafts): ShippingArea[] =>
  areas.filter((area) => {
    const { pickup, back } = textsOf(area, drafts);
    return parseDays(pickup) !== area.pickup_days || parseDays(back) !== area.return_days;
  });
