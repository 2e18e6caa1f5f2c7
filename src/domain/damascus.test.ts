/*
 * Checks the conversion between instants and the Damascus wall clock, and the Arabic phrases built
 * on it. Inputs are fixed instants and `now` is passed in, so the results depend on neither the
 * current date nor the device's zone.
 */
import {
  clock,
  damascus,
  damascusDay,
  fromDamascus,
  relative,
  shiftDay,
  when,
  windowLabel,
} from './damascus';

// A Saturday, 12:05 in Damascus.
const now = Date.parse('2026-03-07T09:05:00Z');

// 21:30 UTC on 31 December moves day, month and year at once. Midnight reads 12, not 0, and a time
// with its own offset is not shifted twice.
test('the calendar day and the clock are three hours ahead of UTC', () => {
  expect(damascusDay('2026-12-31T21:30:00Z')).toBe('2027-01-01');
  expect(damascus(now)).toEqual({ y: 2026, m: 3, d: 7, h: 12, min: 5, dow: 6 });
  expect([clock(now), clock('2026-03-07T21:00:00Z'), clock('2026-03-07T10:00:00+03:00')]).toEqual([
    '12:05 م',
    '12:00 ص',
    '10:00 ص',
  ]);
});

// 32 March is 1 April at 00:00 in Damascus, which is 21:00 UTC on 31 March.
test.each([
  [fromDamascus(2026, 3, 7, 12, 5), '2026-03-07T09:05:00.000Z'],
  [fromDamascus(2026, 3, 32), '2026-03-31T21:00:00.000Z'],
  [fromDamascus(2026, 12, 31, 24), '2026-12-31T21:00:00.000Z'],
])('a wall time rolls over beyond its range', (instant, iso) => {
  expect(instant.toISOString()).toBe(iso);
});

test.each([
  ['2028-02-28', 1, '2028-02-29'],
  ['2026-02-28', 1, '2026-03-01'],
  ['2026-01-01', -1, '2025-12-31'],
])('%s shifted by %i days', (day, n, shifted) => {
  expect(shiftDay(day, n)).toBe(shifted);
});

// One minute separates the first two cases: the word follows the calendar day, not the hours
// between.
test.each([
  ['2026-03-07T20:59:00Z', 'اليوم، 11:59 م'],
  ['2026-03-07T21:00:00Z', 'غداً، 12:00 ص'],
  ['2026-03-06T06:00:00Z', 'أمس، 9:00 ص'],
  ['2026-03-09T06:00:00Z', 'الاثنين 9/3، 9:00 ص'],
])('%s reads %s', (instant, text) => {
  expect(when(instant, now)).toBe(text);
});

test('a window names the day once, and its end only when it has one', () => {
  const from = '2026-03-07T13:00:00Z';
  expect(windowLabel(from, '2026-03-07T22:00:00Z', now)).toBe('اليوم، 4:00 م–1:00 ص');
  expect(windowLabel(from, from, now)).toBe('اليوم، 4:00 م');
  expect(windowLabel(from, null, now)).toBe('اليوم، 4:00 م');
});

// Half a minute ago rounds to zero, half a minute ahead rounds up to 1; 90 minutes are 1.5 hours
// and read as 2.
test.each([
  [-0.5, 'الآن'],
  [0.5, 'بعد 1 دقيقة'],
  [-59, 'متأخر 59 دقيقة'],
  [90, 'بعد 2 ساعة'],
  [-3 * 24 * 60, 'متأخر 3 يوم'],
])('%d minutes from now reads %s', (minutes, text) => {
  expect(relative(now + minutes * 60_000, now)).toBe(text);
});
