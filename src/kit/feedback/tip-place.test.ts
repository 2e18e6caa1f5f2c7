/*
 * Pins where a 200 by 40 bubble and its arrow stand in a window 400 wide.
 */
import { tipPlace } from './tip-place';

const bubble = { width: 200, height: 40 };
const anchor = (x: number, y: number) => ({ x, y, width: 40, height: 30 });

// The bubble goes above from y = 40 + 24 = 64 on. At 63 it stands below, at 63 + 30 + 10 = 103; at
// 64 above, at 64 - 40 - 10 = 14.
test.each([
  ['in the middle', anchor(180, 300), { isBelow: false, left: 100, top: 250, arrow: 94 }],
  ['near the top', anchor(180, 63), { isBelow: true, left: 100, top: 103, arrow: 94 }],
  ['with just enough room above', anchor(180, 64), { isBelow: false, left: 100, top: 14, arrow: 94 }],
  ['at the left edge', anchor(0, 300), { isBelow: false, left: 8, top: 250, arrow: 12 }],
  ['at the right edge', anchor(360, 300), { isBelow: false, left: 192, top: 250, arrow: 176 }],
])('a bubble around a control %s', (_, control, place) =>
  expect(tipPlace(control, bubble, 400)).toEqual(place),
);
