/*
 * Pins how typed text becomes a quantity: digits of other scripts drop out, nothing or zero
 * becomes 1, a seventh digit is cut.
 */
import { oneMore, typedQuantity } from './typed-quantity';

test.each([
  ['٢٥', 25],
  ['۲5', 5],
  ['', 1],
  ['000', 1],
  ['قطعة', 1],
  ['1234567', 123_456],
  ['999999', 999_999],
])('the typed quantity "%s" asks for %d', (text, quantity) => {
  expect(typedQuantity(text)).toBe(quantity);
});

test('counting up stops where only typing goes further', () => {
  expect([oneMore(99_999), oneMore(100_000), oneMore(999_999)]).toEqual([100_000, 100_000, 100_000]);
});
