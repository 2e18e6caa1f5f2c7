/*
 * Checks how amounts are written with their currency and how typed ones are read. The minus
 * disappears only when the rounded number is zero: -0.004 reads "0", but -0.01 and -10 keep their
 * sign.
 */
import { amount, money } from './money';

test.each([
  [1234.567, '1,234.57\u00a0ل.س'],
  ['12.50', '12.5\u00a0ل.س'],
  [null, '0\u00a0ل.س'],
  ['', '0\u00a0ل.س'],
  [0.125, '0.13\u00a0ل.س'],
  [1.005, '1.01\u00a0ل.س'],
  [-1234.5, '-1,234.5\u00a0ل.س'],
  [-0.004, '0\u00a0ل.س'],
  [-0.01, '-0.01\u00a0ل.س'],
  [-10, '-10\u00a0ل.س'],
])('writes %s as %s', (value, text) => {
  expect(money(value)).toBe(text);
});

test('an empty currency gives the bare number', () => {
  expect([money(5, ''), money(5, null), money(5, 'USD')]).toEqual(['5', '5', '5\u00a0USD']);
});

// Commas are removed before the check, so a lone comma is blank. The 400 nines pass the pattern
// but overflow to infinity, hence null.
test.each([
  ['1,250', 1250],
  [' ١٢٫٥ ', null],
  ['١٢.٥', 12.5],
  ['۹۰', 90],
  ['0', 0],
  ['.5', 0.5],
  ['5.', 5],
  ['١٢٬٥', null],
  [' ', null],
  [',', null],
  ['-5', null],
  ['12 500', null],
  ['9'.repeat(400), null],
])('reads the typed amount "%s"', (text, value) => {
  expect(amount(text)).toBe(value);
});
