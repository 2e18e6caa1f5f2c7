/*
 * Fixes the time at 16:40 on 30 December, so the week of choices has to cross into the next year,
 * and checks how a time is split into parts and joined again.
 */
import { fromDamascus } from '@/domain/damascus';
import { dayChoices, pickedTime, timeOf } from './picked-time';

const now = fromDamascus(2026, 12, 30, 16, 40).getTime();

test('offers a week from today on, over the end of the year', () => {
  expect(dayChoices(now).map(({ label }) => label)).toEqual([
    'اليوم',
    'غداً',
    '01/1',
    '02/1',
    '03/1',
    '04/1',
    '05/1',
  ]);
});

test('without a time a press counts from the next full hour of today', () => {
  expect(pickedTime(null, now)).toEqual({ day: '2026-12-30', hour: 17, minute: 0 });
  const late = fromDamascus(2026, 12, 30, 23, 20).getTime();
  expect(pickedTime(null, late)).toEqual({ day: '2026-12-30', hour: 0, minute: 0 });
});

test('the hour wraps within the chosen day', () => {
  const picked = pickedTime(fromDamascus(2026, 12, 31, 23, 15), now);
  // 23 + 1 gives 24, which wraps to 0, so the result is 00:15 on the same 31st.
  expect(timeOf({ ...picked, hour: picked.hour + 1 })).toEqual(fromDamascus(2026, 12, 31, 0, 15));
  expect(timeOf({ ...picked, hour: -1 })).toEqual(fromDamascus(2026, 12, 31, 23, 15));
});
