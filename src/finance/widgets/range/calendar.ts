import { shiftDay } from '@/domain/damascus';
import type { Day } from '@/domain/records/vocabulary';
import { type DayRange, weekdayOf } from '@/finance/widgets/periods';

/** Year and month of a day, YYYY-MM. */
export type Month = string;

/** What is chosen so far; without `to` the captain is about to pick the last day. */
export interface RangeChoice {
  from: Day;
  to?: Day;
}

export const LONGEST = 366;

/** From Saturday, with which the week begins. */
export const weekdayLetters = ['س', 'ح', 'ن', 'ث', 'ر', 'خ', 'ج'];

const monthNames = [
  'كانون الثاني',
  'شباط',
  'آذار',
  'نيسان',
  'أيار',
  'حزيران',
  'تموز',
  'آب',
  'أيلول',
  'تشرين الأول',
  'تشرين الثاني',
  'كانون الأول',
];

export const monthOf = (day: Day): Month => day.slice(0, 7);

export function monthTitle(month: Month): string {
  const [year, number] = month.split('-');
  return `${monthNames[Number(number) - 1] ?? ''} ${year}`;
}

export const nextMonth = (month: Month): Month => monthOf(shiftDay(`${month}-28`, 4));
export const previousMonth = (month: Month): Month => monthOf(shiftDay(`${month}-01`, -1));

/** Days since the last Saturday. */
const sinceSaturday = (day: Day): number => (weekdayOf(day) + 1) % 7;

/** The weeks of a month, each from Saturday; days of other months are left out. */
export function weeksOf(month: Month): (Day | null)[][] {
  const weeks: (Day | null)[][] = [];
  const first = `${month}-01`;
  for (
    let start = shiftDay(first, -sinceSaturday(first));
    monthOf(start) <= month;
    start = shiftDay(start, 7)
  )
    weeks.push(
      Array.from({ length: 7 }, (_, index) => shiftDay(start, index)).map((day) =>
        monthOf(day) === month ? day : null,
      ),
    );
  return weeks;
}

/** A press on a day: it begins a new choice, or ends the one that was begun. */
export function pick({ from, to }: RangeChoice, day: Day): RangeChoice {
  if (to !== undefined || day < from) return { from: day };
  const latest = shiftDay(from, LONGEST - 1);
  return { from, to: day < latest ? day : latest };
}

export const chosenRange = ({ from, to = from }: RangeChoice): DayRange => ({ from, to });

export const daysIn = ({ from, to }: DayRange): number =>
  Math.round((Date.parse(to) - Date.parse(from)) / 86_400_000) + 1;

export const daysWord = (count: number): string => (count === 1 ? 'يوم' : count === 2 ? 'يومان' : 'أيام');

export function quickRanges(today: Day): { label: string; range: DayRange }[] {
  const yesterday = shiftDay(today, -1);
  const lastOfPrevious = shiftDay(`${monthOf(today)}-01`, -1);
  return [
    { label: 'أمس', range: { from: yesterday, to: yesterday } },
    { label: 'هذا الأسبوع', range: { from: shiftDay(today, -sinceSaturday(today)), to: today } },
    { label: 'الشهر الماضي', range: { from: `${monthOf(lastOfPrevious)}-01`, to: lastOfPrevious } },
    { label: 'آخر 30 يوماً', range: { from: shiftDay(today, -29), to: today } },
  ];
}
