/*
 * Checks where the bubble rests and where it lands after a release, on one window size.
 */
import { bandOf, landing, restOf } from './bubble-geometry';

const insets = { top: 30, bottom: 20, left: 0, right: 0 };
/**
 * By hand: `minY` is 30 + 150 = 180, `maxY` 844 - 20 - 92 - 62 = 670, `leftX` 14 and `rightX` 390
 * - 62 - 14 = 314.
 */
const band = bandOf({ width: 390, height: 844 }, insets);

test('the bubble rests at an edge, within its band', () => {
  expect(restOf(band, 'left', 0)).toEqual({ x: 14, top: 180 });
  expect(restOf(band, 'right', 7)).toEqual({ x: 314, top: 670 });
  expect(bandOf({ width: 390, height: 200 }, insets)).toMatchObject({ minY: 180, maxY: 181 });
});

test.each([
  ['a slow release left of the middle', [120, 300, 0, 0], { isLeft: true, x: 14, top: 300 }],
  ['a fling to the right from there', [120, 300, 700, 0], { isLeft: false, x: 314, top: 300 }],
  ['a release far above the band', [300, 140, 0, -900], { isLeft: false, x: 314, top: 180 }],
] as const)('%s', (_, [x, top, vx, vy], place) => {
  expect(landing(band, x, top, vx, vy)).toEqual(place);
});
