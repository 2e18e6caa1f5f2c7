import { date } from './date-text';

test('a time is written in Latin digits, and a missing or unreadable one not at all', () => {
  const noon = new Date(2026, 2, 7, 12, 34);
  expect(date(noon.getTime())).toMatch(/34/);
  expect(date(noon.toISOString())).toBe(date(noon.getTime()));
  expect([date(null), date(''), date('soon')]).toEqual(['', '', '']);
});
