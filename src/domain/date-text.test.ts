/*
 * Checks the two date formats, one in the device's zone and one in Damascus time.
 */
import { damascusDate, date } from './date-text';

test('a time is written in Latin digits, and a missing or unreadable one not at all', () => {
  // Built from local parts, so the minute 34 holds in whichever zone the test runs.
  const noon = new Date(2026, 2, 7, 12, 34);
  expect(date(noon.getTime())).toMatch(/34/);
  expect(date(noon.toISOString())).toBe(date(noon.getTime()));
  expect([date(null), date(''), date('soon')]).toEqual(['', '', '']);
});

test('in Damascus it is three hours later than in Greenwich, in winter too', () => {
  // The pattern leaves the separators to the locale data.
  expect(damascusDate('2026-01-07T22:34:00Z')).toMatch(/^8\D+1\D+2026\D+1:34\D+ص$/);
  expect(damascusDate('soon')).toBe('');
});
