/*
 * Pins down how typed day counts are judged and stepped, including Arabic digits, blanks and the
 * limits of 1 and 120.
 */
import { daysIssue, parseDays, steppedDays } from './area-days';

// The pair 121 and 5 gets the order message: the range check looks at a pickup below 1 and a
// return above 120, and neither applies.
test.each([
  ['7', '14', null],
  ['٧', ' 014', null],
  ['14', '14', 'يوم الاستلام يجب أن يسبق يوم الاسترداد.'],
  ['121', '5', 'يوم الاستلام يجب أن يسبق يوم الاسترداد.'],
  ['0', '14', 'الأيام من 1 إلى 120.'],
  ['7', '121', 'الأيام من 1 إلى 120.'],
  ['', '14', 'اكتب عددين صحيحين.'],
  ['1.5', '14', 'اكتب عددين صحيحين.'],
])('%s days until pickup, %s until the return', (pickup, back, issue) => {
  expect(daysIssue(parseDays(pickup), parseDays(back))).toBe(issue);
});

// Stepping clamps after adding: 500 - 1 is 499, which becomes 120, and an empty text counts as 0,
// so -1 becomes 1.
test.each([
  ['7', 1, '8'],
  ['1', -1, '1'],
  ['500', 1, '120'],
  ['500', -1, '120'],
  ['', -1, '1'],
] as const)('"%s" stepped by %d', (text, step, expected) => {
  expect(steppedDays(text, step)).toBe(expected);
});
