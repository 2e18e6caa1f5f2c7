/*
 * Checks how many buttons stand in each row, and that none is lost or moved.
 */
import { actionRows } from './action-rows';

// Six buttons at 358 get (358 - 20) / 6 = 56.3 each, less than 60, and split; at 380 they get
// exactly 60 and stay together.
test.each([
  [0, 6, [6]],
  [328, 6, [3, 3]],
  [358, 6, [3, 3]],
  [380, 6, [6]],
  [358, 5, [5]],
  [300, 5, [3, 2]],
])('in a width of %d, %d buttons stand in rows of %j', (width, count, rows) => {
  const buttons = Array.from({ length: count }, (_, index) => index);
  expect(actionRows(buttons, width).map((row) => row.length)).toEqual(rows);
  expect(actionRows(buttons, width).flat()).toEqual(buttons);
});
