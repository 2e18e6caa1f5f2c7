/*
 * Checks both sides of each length limit at which the size steps down.
 */
import { fitFont } from './fit-font';

test.each([
  [0, 30],
  [13, 30],
  [14, 26],
  [17, 26],
  [18, 22],
  [21, 22],
  [22, 18],
])('a value of %i characters stands at %i', (length, size) => {
  expect(fitFont('1'.repeat(length), 30)).toBe(size);
});
