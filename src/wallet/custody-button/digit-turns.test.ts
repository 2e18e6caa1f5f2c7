/*
 * Checks the digits and the extra rounds of the wheels: rounds count from the units, and amounts
 * that round to the same digits turn nothing.
 */
import { extraTurns, shownDigits } from './digit-turns';

test.each([
  [999, 1000, '1000', [2, 2, 1, 1]],
  [1234, 1334, '1334', [2, 2, 1, 1]],
  [120_000, 119_500, '119500', [2, 2, 1, 1, 0, 0]],
  [1234.2, 1234.4, '1234', [0, 0, 0, 0]],
  [-1234.5, 1234.5, '1235', [0, 0, 0, 0]],
])('from %d to %d the wheels show %s', (before, after, digits, turns) => {
  expect(shownDigits(after)).toBe(digits);
  expect(extraTurns(before, after)).toEqual(turns);
});
