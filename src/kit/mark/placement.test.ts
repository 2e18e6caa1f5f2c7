/*
 * Checks the geometry of the mark on a screen of 360 by 640: where its centre may be, how a place
 * turns into a stored spot and back, how it avoids obstacles, and what room it leaves to content
 * and finds for scenes. The expected numbers follow from PORTAL_FRAME, so a change to the frame
 * shifts most of them.
 */
import { nearestFree, portalInset } from './obstacles';
import { boundsOf, clampPoint, extentsOf, markRect } from './placement';
import { sceneRoom } from './scene-room';
import { nextSeat } from './seats';
import { DEFAULT_SPOT, pointOf, readSpot, spotOf, spotOnSide } from './spots';

const size = { width: 360, height: 640 };
const bounds = boundsOf(size);
const corner = { x: 38, y: 598 };

test('the mark keeps its margin on any screen', () => {
  expect(extentsOf()).toEqual({ left: 22, right: 22, top: 40, bottom: 26 });
  expect(bounds).toEqual({ minX: 38, maxX: 322, minY: 56, maxY: 598 });
  expect(pointOf(DEFAULT_SPOT, bounds)).toEqual(corner);
  expect(markRect(corner)).toEqual({ x: 16, y: 558, width: 44, height: 66 });
  expect(clampPoint({ x: 500, y: -5 }, bounds)).toEqual({ x: 322, y: 56 });
  // Too small for the margins: maxX would be 32 and maxY 48, so both are raised to the minimum, 38
  // and 56. The range is then zero wide, and spotOf must still give finite fractions.
  const tiny = boundsOf({ width: 70, height: 90 });
  expect(spotOf({ x: 60, y: 60 }, tiny)).toEqual({ fx: 0, fy: 1 });
  expect(spotOf({ x: 180, y: 0 }, bounds)).toEqual({ fx: 0.5, fy: 0 });
  expect(spotOnSide({ fx: 0.3, fy: 0.7 }, 'right')).toEqual({ fx: 1, fy: 0.7 });
});

test.each([
  [
    { fx: 1.5, fy: -2 },
    { fx: 1, fy: 0 },
  ],
  [
    { fx: 0.5, fy: 0.25, at: 'home' },
    { fx: 0.5, fy: 0.25 },
  ],
  ['0,1', undefined],
  [null, undefined],
  [{ fx: 0.5 }, undefined],
  [{ fx: '0', fy: 0 }, undefined],
  [{ fx: Number.POSITIVE_INFINITY, fy: 0 }, undefined],
])('a stored %j is the spot %j', (stored, spot) => expect(readSpot(stored)).toEqual(spot));

const bar = { x: 0, y: 0, ...size };
// The mark at 100, 300 covers x from 78 to 122 and y from 260 to 326. In the first case the way
// left is shortest: 60 - 22 - 1 = 37 is clamped to 38, where the mark ends at 60 and only touches
// the obstacle.
test.each([
  ['beside it', [{ x: 60, y: 250, width: 120, height: 100 }], { x: 38, y: 300 }],
  ['where it is free', [{ x: 200, y: 250, width: 20, height: 20 }], { x: 100, y: 300 }],
  [
    'above the one that has another below',
    [
      { x: 0, y: 290, width: 360, height: 40 },
      { x: 0, y: 360, width: 360, height: 30 },
    ],
    { x: 100, y: 263 },
  ],
  ['where it was wanted when all is covered', [bar], { x: 100, y: 300 }],
])('the mark moves out of an obstacle: %s', (_, obstacles, free) =>
  expect(nearestFree({ x: 100, y: 300 }, bounds, obstacles)).toEqual(free),
);

// On the screen 120 high the mark counts as being at both ends, since its edge at 16 is above 48
// and its foot at 82 is below 72.
test.each([
  [corner, 640, { top: 0, bottom: 90 }],
  [{ x: 38, y: 56 }, 640, { top: 90, bottom: 0 }],
  [{ x: 38, y: 300 }, 640, { top: 0, bottom: 0 }],
  [{ x: 38, y: 56 }, 120, { top: 90, bottom: 112 }],
])('content leaves room for a mark at %j of %d', (point, height, inset) =>
  expect(portalInset(point, { height })).toEqual(inset),
);

const half = () => 0.5;
// A draw of 0.5 puts dx halfway between 32 and 96. At y 56 the arc would rise to 36, past the
// limit of 40, so neither tour nor roll is left; at y 60 only the short, level tour just fits.
test.each([
  [corner, [], { tour: { dx: 64, dy: -12 }, roll: 28, up: 558, dir: 1 }],
  [{ x: 38, y: 56 }, [], { tour: undefined, roll: 0, up: 16, dir: 1 }],
  [{ x: 38, y: 60 }, [], { tour: { dx: 32, dy: 0 }, roll: 28, up: 20, dir: 1 }],
  [{ x: 180, y: 300 }, [], { tour: { dx: 64, dy: -12 }, roll: 28, up: 260, dir: 1 }],
  [{ x: 300, y: 300 }, [], { tour: { dx: -64, dy: -12 }, roll: 28, up: 260, dir: -1 }],
  [corner, [{ x: 70, y: 500, width: 20, height: 140 }], { tour: undefined, roll: 0, up: 558, dir: 1 }],
])('from %j a scene has this room', (point, obstacles, room) =>
  expect(sceneRoom(point, bounds, obstacles, half)).toEqual(room),
);

// The first two draws lie on either side of the switch from 0 to 50. A draw of 1, which
// Math.random never returns, must still give a seat.
test.each([
  [35, 0.49, 0],
  [35, 0.5, 50],
  [7, 0.99, 50],
  [0, 1, 50],
])('after the seat %d the draw %d gives %d', (current, draw, seat) =>
  expect(nextSeat(current, () => draw)).toBe(seat),
);
