/*
 * Covers the rules of the postponement draft: which problem is reported, when the customer's
 * agreement lapses, how the reminder follows the window, how a saved postponement is opened again,
 * and where working hours end. Times are built for 22 December in Damascus with `now` at 10:00.
 */
import { fromDamascus } from '@/domain/damascus';
import type { Followup } from '@/domain/records/followup';
import {
  changeDraft,
  endOf,
  isOutsideWork,
  openingDraft,
  type PostponeDraft,
  problemOf,
  reminderOf,
} from './postpone-draft';

const at = (hour: number, minute = 0, day = 22) => fromDamascus(2026, 12, day, hour, minute);
const now = at(10).getTime();

/**
 * Valid as it stands: two hours from 12:00 with the reminder an hour before. Each case below
 * changes just what it tests.
 */
const draft: PostponeDraft = { ...openingDraft(undefined), reason: 'no_answer', start: at(12) };

test.each<[string, Partial<PostponeDraft>]>([
  ['', {}],
  ['اختر سبب التأجيل', { reason: null }],
  ['اكتب سبب التأجيل', { reason: 'other', note: '  ' }],
  ['', { reason: 'other', note: 'مسافر' }],
  ['اختر موعد التوصيل', { start: null }],
  ['موعد التوصيل في الماضي؛ اختر موعداً لاحقاً', { start: at(9) }],
  ['اختر موعد التذكير بالتواصل', { reminder: 'day' }],
  ['التذكير يجب أن يسبق بداية فترة التوصيل', { reminder: 'custom', customReminder: at(13) }],
])('says "%s"', (problem, change) => {
  expect(problemOf({ ...draft, ...change }, now)).toBe(problem);
});

// Moving the start from 12:00 to 16:00 or the length from 2 to 3 withdraws the agreement. The
// third case passes a new `Date` for the same 12:00, which must count as unmoved.
test.each<[boolean, Partial<PostponeDraft>]>([
  [false, { slot: 'pm', start: at(16) }],
  [false, { length: 3 }],
  [true, { slot: 'custom', start: at(12) }],
  [true, { reason: 'other', reminder: 'day' }],
])("the customer's word still stands: %s after %o", (stands, change) => {
  expect(changeDraft({ ...draft, confirmed: true }, change).confirmed).toBe(stands);
});

test('a quick reminder moves with the window, an own one stays', () => {
  expect(reminderOf({ ...draft, start: at(18) }, now)).toEqual(at(17));
  expect(reminderOf({ ...draft, reminder: 'custom', customReminder: at(11), start: at(18) }, now)).toEqual(
    at(11),
  );
});

test('a window of an hour and a half is edited as two hours', () => {
  const current: Followup = {
    id: 'f',
    order_id: 'o',
    kind: 'postpone',
    status: 'open',
    version: 1,
    due_at: at(11).toISOString(),
    deliver_from: at(12).toISOString(),
    deliver_to: at(13, 30).toISOString(),
  };
  // One and a half hours round to a length of 2, so the window ends at 14:00 instead of 13:30.
  expect(endOf(openingDraft(current))).toEqual(at(14));
});

test('the end of the work day is still work', () => {
  const hours = { work_start: '09:00', work_end: '21:00' };
  expect([at(8, 59), at(9), at(21), at(21, 1)].map((time) => isOutsideWork(time, hours))).toEqual([
    true,
    false,
    false,
    true,
  ]);
  // With one end of the work day unset there is no range to compare with, so even 23:00 isn't
  // outside it.
  expect(isOutsideWork(at(23), { work_start: '09:00' })).toBe(false);
});
