/*
 * Checks the calendar's date arithmetic where it is easiest to get wrong: months that begin on
 * different weekdays, presses that begin, end or limit a choice, and ranges that cross a month or
 * a year. Fixed days are passed in as strings, so the results do not depend on the day of the run.
 */
import {
  daysIn,
  daysWord,
  monthTitle,
  nextMonth,
  pick,
  previousMonth,
  quickRanges,
  weeksOf,
} from './calendar';

// Each row gives a month, the empty places before its 1st, and its number of weeks. August 2025
// begins on a Friday: 6 empty places and 31 days make 37, which takes 6 weeks.
test.each([
  // The 1st is a Saturday, a Friday, and the month has 28 days from a Saturday.
  ['2025-02', 0, 4],
  ['2025-08', 6, 6],
  ['2026-02', 1, 5],
])('the weeks of %s', (month, blank, count) => {
  const weeks = weeksOf(month);
  expect(weeks).toHaveLength(count);
  expect(weeks[0]?.findIndex((day) => day !== null)).toBe(blank);
  const days = weeks.flat().filter((day) => day !== null);
  expect(days[0]).toBe(`${month}-01`);
  // If the next month did not sort after this one, the value compared would be `false`, so one
  // line checks both directions.
  expect(nextMonth(month) > month && previousMonth(nextMonth(month))).toBe(month);
  expect(days).toHaveLength(daysIn({ from: `${month}-01`, to: days.at(-1) ?? '' }));
});

test.each([
  [
    'begins anew after a whole choice',
    { from: '2025-03-05', to: '2025-03-07' },
    '2025-03-06',
    ['2025-03-06'],
  ],
  ['moves the first day back', { from: '2025-03-05' }, '2025-03-01', ['2025-03-01']],
  ['ends the choice', { from: '2025-03-05' }, '2025-03-09', ['2025-03-05', '2025-03-09']],
  ['chooses one day twice', { from: '2025-03-05' }, '2025-03-05', ['2025-03-05', '2025-03-05']],
  ['stops at a year', { from: '2023-03-05' }, '2024-04-08', ['2023-03-05', '2024-03-04']],
])('a press %s', (_, choice, day, range) => {
  // `Object.values` also shows that an unfinished choice has no `to` key at all: one set to
  // undefined would add a second value.
  expect(Object.values(pick(choice, day))).toEqual(range);
});

test('quick ranges reach over the ends of weeks, months and years', () => {
  const ranges = (today: string) => quickRanges(today).map(({ range }) => `${range.from} ${range.to}`);
  // A Saturday, and the first day of a year.
  expect(ranges('2025-03-01')).toEqual([
    '2025-02-28 2025-02-28',
    '2025-03-01 2025-03-01',
    '2025-02-01 2025-02-28',
    '2025-01-31 2025-03-01',
  ]);
  // Only this week and last month: 2025-01-01 is a Wednesday, four days after Saturday 2024-12-28.
  expect(ranges('2025-01-01').slice(1, 3)).toEqual(['2024-12-28 2025-01-01', '2024-12-01 2024-12-31']);
  expect(monthTitle('2024-12')).toBe('كانون الأول 2024');
  expect([1, 2, 3, 11].map(daysWord)).toEqual(['يوم', 'يومان', 'أيام', 'أيام']);
});
