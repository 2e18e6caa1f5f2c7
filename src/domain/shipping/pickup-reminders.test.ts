/*
 * Checks the text that remembers who was reminded on one day: marking, reading back, the limit of
 * 300 ids and the rejection of malformed stored values.
 */
import { markReminded, normalizeReminded, remindedToday } from './pickup-reminders';

const day = '2025-03-02';
const ids = (count: number) => Array.from({ length: count }, (_, index) => `id-${index}`);

test('reminders are remembered for one day, the latest last', () => {
  // The first call starts from another day's text, so "old" is dropped before "a" is added.
  const text = markReminded(markReminded('2025-03-01:old', day, 'a'), day, 'b');
  expect(text).toBe('2025-03-02:a,b');
  // Marking "a" again moves it to the end, which protects it from being forgotten first.
  expect(markReminded(text, day, 'a')).toBe('2025-03-02:b,a');
  expect([...remindedToday(text, day)]).toEqual(['a', 'b']);
  expect(remindedToday(text, '2025-03-03').size).toBe(0);
  expect(remindedToday('', day).size).toBe(0);
});

test('the oldest reminder of a full day is forgotten', () => {
  // 300 ids plus the new one make 301, and keeping the last 300 drops id-0.
  const text = markReminded(`${day}:${ids(300).join()}`, day, 'new');
  expect(remindedToday(text, day).size).toBe(300);
  expect(remindedToday(text, day)).not.toContain('id-0');
});

test.each([
  [`${day}:${ids(300).join()}`, true],
  [`${day}:${ids(301).join()}`, false],
  [`${day}:${'x'.repeat(61)}`, false],
  ['2025-3-02:a', false],
  [`${day}:`, false],
  [`${day}:a\n`, false],
  [7, false],
])('the stored reminders %s are kept: %s', (stored, kept) => {
  expect(normalizeReminded(stored)).toBe(kept ? stored : '');
});
