/*
 * Checks the filters that keep personal or secret text out of diagnostic records: the word check,
 * the stack parser, and the normalisation of a whole record that builds on both. Refused input
 * shows up as the fallback, as undefined or as a fixed value.
 */
import { normalizeDiagnostic } from './diagnostic-event';
import { safeToken } from './safe-token';
import { parseFrame, technicalStack } from './technical-stack';

// Words such as tokens, keyboard and monkey must pass although they contain token or key, while
// seven digits are refused even when dashes and dots split them.
test.each([
  ['captain_orders', true],
  ['tokens', true],
  ['keyboard', true],
  ['x-token', false],
  ['api_key_rotate', false],
  ['monkey:1', true],
  ['key:1', false],
  ['sb_secret_a', false],
  ['eyJhbGciOi', false],
  ['order_1234567', false],
  ['order_12-345.67', false],
  ['ali@brand.test', false],
  ['two words', false],
  ['a'.repeat(121), false],
])('"%s" is safe: %s', (value, isSafe) => expect(safeToken(value, '-')).toBe(isSafe ? value : '-'));

// A path shrinks to its file name, a missing column becomes 0, and a message line gives no frame,
// so the number in it goes no further.
test.each([
  ['    at load (https://app.test/static/entry.js?v=1:12:34)', 'load (entry.js:12:34)'],
  ['load@entry.bundle:5', 'load (entry.bundle:5:0)'],
  ['at async Promise.all (address at index.android.bundle:1:99)', 'Promise.all (index.android.bundle:1:99)'],
  ['at Object.<anonymous> (C:\\work\\app.tsx:1:2)', 'anonymous (app.tsx:1:2)'],
  ['at load (photo.png:1:2)', undefined],
  ['TypeError: the phone 0944111222 is wrong', undefined],
])('%s', (line, frame) => expect(parseFrame(line)).toBe(frame));

test('a stack keeps its first twenty frames', () => {
  // Only the odd indexes are frames, so the twentieth one is f39.
  const lines = Array.from({ length: 150 }, (_, index) =>
    index % 2 ? `at f${index} (a.ts:${index}:1)` : 'noise',
  );
  const frames = technicalStack(lines.join('\n')).split('\n');
  expect([frames.length, frames.at(-1)]).toEqual([20, 'f39 (a.ts:39:1)']);
});

test('a record takes fixed values for what it cannot trust, and stays the same when read again', () => {
  const record = normalizeDiagnostic({
    version: '1.4',
    build: -3,
    environment: 'home',
    category: 'native_crash',
    severity: 'error',
    error_code: '42501',
    operation: 'api_key_rotate',
    occurred_at: '2026-03-01',
    breadcrumbs: Array.from({ length: 12 }, (_, index) => ({ operation: `step${index}`, route: 'a1234567' })),
  });
  expect(record).toMatchObject({
    version: '0.0.0',
    build: 0,
    environment: 'production',
    severity: 'fatal',
    error_code: '42501',
    operation: 'unknown',
    occurred_at: '2026-03-01T00:00:00.000Z',
  });
  // The last eight of twelve breadcrumbs stay, step4 to step11.
  expect(record.breadcrumbs).toHaveLength(8);
  expect(record.breadcrumbs[0]).toEqual({ operation: 'step4', route: 'unknown' });
  // The queue normalises stored records again after a restart, so a second pass must change
  // nothing.
  expect(normalizeDiagnostic(record)).toEqual(record);
});
