/*
 * Checks the times offered for postponing, reminding and calling back, and the limits their
 * validators enforce. All clock times are built in Damascus time on 7 March 2026 unless another
 * day is given, and the current time is passed in, so results do not depend on when or where the
 * tests run.
 */
import { fromDamascus } from '@/domain/damascus';
import { postponeChoices, reminderChoices, validateCall, validatePostpone } from './followup-choices';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const at = (h: number, min = 0, day = 7) => fromDamascus(2026, 3, day, h, min);

/**
 * Reduces each choice to its window and validity, leaving keys and labels out.
 */
const windows = (now: Date, settings?: Parameters<typeof postponeChoices>[1]) =>
  postponeChoices(now.getTime(), settings).map(({ from, to, valid }) => [from, to, valid]);

test('postponements keep to the work hours', () => {
  // 19:50 plus two hours is 21:50, rounded up to 22:00. That window would end at midnight, past
  // the default closing time of 21:00, so it is invalid.
  expect(windows(at(19, 50))).toEqual([
    [at(22), at(24), false],
    [at(9, 0, 8), at(12, 0, 8), true],
    [at(16, 0, 8), at(19, 0, 8), true],
  ]);
  // A malformed hour falls back on its own.
  expect(windows(at(12), { work_start: '8:00', work_end: '17:30' })).toEqual([
    [at(14), at(16), true],
    [at(9, 0, 8), at(12, 0, 8), true],
    [at(16, 0, 8), at(17, 30, 8), true],
  ]);
  // Work ends before 16:00, so the afternoon choice has no window left.
  expect(windows(at(12), { work_end: '15:30' })[2]?.[2]).toBe(false);
});

test('a reminder needs more than a minute', () => {
  const from = at(12);
  const valid = (now: Date) => reminderChoices(from, now.getTime()).map((choice) => choice.valid);
  // At 10:58 the reminder for 11:00 is two minutes away and valid; at 10:59 it is exactly one
  // minute away, which is not enough. The day-before reminder has already passed in both cases.
  expect(valid(at(10, 58))).toEqual([true, false]);
  expect(valid(at(10, 59))).toEqual([false, false]);
  expect(valid(at(11, 58, 6))).toEqual([true, true]);
});

// The clock stands at 10:00. The third row also ends before it starts, yet the past start is
// reported, which fixes the order of checks. The last row allows a reminder at the exact start of
// the window.
test.each([
  [null, at(14), at(11), 'اختر موعد التوصيل'],
  [new Date(Number.NaN), at(14), at(11), 'اختر موعد التوصيل'],
  [at(10), at(9), null, 'موعد التوصيل في الماضي؛ اختر موعداً لاحقاً'],
  [at(12), at(11), null, 'نهاية الفترة قبل بدايتها'],
  [at(12), at(12), null, 'اختر موعد التذكير بالتواصل'],
  [at(12), at(12), at(10), 'موعد التذكير في الماضي'],
  [at(12), at(12), at(12, 1), 'التذكير يجب أن يسبق بداية فترة التوصيل'],
  [at(12), at(12), at(12), ''],
])('a postponement from %s to %s, reminded at %s', (from, to, remind, problem) => {
  expect(validatePostpone(from, to, remind, at(10).getTime())).toBe(problem);
});

// The rows straddle both limits by a millisecond: 30 seconds and 30 days are themselves accepted.
test.each([
  [null, 'اختر الوقت'],
  [MINUTE / 2 - 1, 'اختر وقتاً لاحقاً'],
  [MINUTE / 2, ''],
  [30 * 24 * HOUR, ''],
  [30 * 24 * HOUR + 1, 'اختر موعداً خلال 30 يوماً'],
])('a call in %s ms', (wait, problem) => {
  const now = at(10).getTime();
  expect(validateCall(wait === null ? null : new Date(now + wait), now)).toBe(problem);
});
