import { shiftDay, weekdays } from '@/domain/damascus';
import type { Day } from '@/domain/records/vocabulary';
import type { SegmentOption } from '@/kit/choice/segment-option';

export type PeriodKey = 'today' | 'week' | 'month' | 'custom';

/** Whole Damascus days, the last one included. */
export interface DayRange {
  from: Day;
  to: Day;
}

/** The days of a chosen period. */
export interface Period extends DayRange {
  key: PeriodKey;
}

/** What a period is called where there is room for it. */
export const periodNames: Record<PeriodKey, string> = {
  today: 'اليوم',
  week: 'آخر 7 أيام',
  month: 'هذا الشهر',
  custom: 'فترة مخصصة',
};

export const periodOptions: readonly SegmentOption<PeriodKey>[] = [
  { key: 'today', label: 'اليوم' },
  { key: 'week', label: '7 أيام', accessibilityLabel: periodNames.week },
  { key: 'month', label: 'الشهر', accessibilityLabel: periodNames.month },
  { key: 'custom', label: 'فترة', accessibilityLabel: periodNames.custom },
];

export const lastWeek = (today: Day): DayRange => ({ from: shiftDay(today, -6), to: today });

export function rangeOf(period: PeriodKey, today: Day, custom: DayRange): DayRange {
  const ranges: Record<PeriodKey, DayRange> = {
    today: { from: today, to: today },
    week: lastWeek(today),
    month: { from: `${today.slice(0, 7)}-01`, to: today },
    custom,
  };
  return ranges[period];
}

/** The day of the week, from Sunday as 0. */
export const weekdayOf = (day: Day): number => new Date(`${day}T12:00:00Z`).getUTCDay();

export const weekdayName = (day: Day): string => weekdays[weekdayOf(day)] ?? '';

/** 2025-03-05 as 5/3. */
export function dayDate(day: Day): string {
  const [, month, date] = day.split('-');
  return `${Number(date)}/${Number(month)}`;
}

/** A day by its name and date: الأربعاء 5/3. */
export const namedDay = (day: Day): string => `${weekdayName(day)} ${dayDate(day)}`;

/** Days in words: one by its name, several from the first to the last. */
export const rangeTitle = ({ from, to }: DayRange, today: Day): string =>
  from === to ? dayTitle(from, today) : `${dayDate(from)} ← ${dayDate(to)}`;

export function dayTitle(day: Day, today: Day): string {
  const near = day === today ? 'اليوم · ' : day === shiftDay(today, -1) ? 'أمس · ' : '';
  return near + namedDay(day);
}
