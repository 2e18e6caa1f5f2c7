/*
 * Pins which typed amounts are read and which give null.
 */
import { parseAmount } from './parse-amount';

// Four hundred nines fit the pattern but overflow to Infinity, hence null.
test.each([
  ['1500', 1500],
  ['1,500.5', 1500.5],
  ['١٬٥٠٠٫٥', 1500.5],
  ['۱ ۵۰۰\u00a0\u200f', 1500],
  ['0', 0],
  ['1,50', null],
  ['15,00,000', null],
  ['1500.755', null],
  ['.5', null],
  ['5.', null],
  ['-5', null],
  ['1e3', null],
  ['9'.repeat(400), null],
  ['', null],
])('reads the typed amount %s', (text, amount) => {
  expect(parseAmount(text)).toBe(amount);
});
