/*
 * Pins the slide's pure rules at their limits, in tables of inputs and expected results.
 */
import {
  crossedTicks,
  firedTicks,
  slideOffset,
  slidePhase,
  slideProgress,
  slideRelease,
  slideTap,
} from './slide-rules';

// Past an end the thumb follows in a band: 36 points over the goal give 12 * (1 - 1/2) = 6, hence
// -206. `toBe` tells -0 from 0, and a negative way counts as 0.
test.each([
  [12, 200, 2],
  [-236, 200, -206],
  [-100, 200, -100],
  [-0, 200, 0],
  [-36, 0, -6],
  [-36, -50, -6],
])('a finger at %d on a way of %d draws the thumb at %d', (dx, travel, offset) =>
  expect(slideOffset(dx, travel)).toBe(offset),
);

test('the thumb never reaches the end of its band', () => {
  expect(slideOffset(1000, 200)).toBeLessThan(4);
  expect(slideOffset(-9000, 200)).toBeGreaterThan(-212);
});

test.each([
  [-100, 200, 0.5],
  [-250, 200, 1],
  [5, 200, 0],
  [-100, 0, 0],
])('an offset of %d on %d is a progress of %d', (offset, travel, progress) =>
  expect(slideProgress(offset, travel)).toBe(progress),
);

// 0.8 lies between the limits 0.78 and 0.82, so it keeps whichever state the drag had.
test.each([
  [0.8, false, 'idle'],
  [0.8, true, 'armed'],
  [0.82, false, 'armed'],
  [0.78, true, 'armed'],
  [0.7799, true, 'idle'],
])('a progress of %d, armed before: %s, is %s', (progress, armed, phase) =>
  expect(slidePhase(progress, armed)).toBe(phase),
);

// A fast swipe back wins even at 0.95; a fast one forward needs 0.6.
test.each([
  [0.95, -0.5, 'return'],
  [0.82, 0, 'send'],
  [0.8, 0, 'return'],
  [0.6, 0.5, 'send'],
  [0.59, 3, 'return'],
  [0.7, 0.49, 'return'],
])('a release at %d with a speed of %d: %s', (progress, velocity, outcome) =>
  expect(slideRelease({ progress, velocity })).toBe(outcome),
);

const third = 1 / 3;
// A tick counts on arrival, not on departure. `highest` never falls, so going back from 0.9 plays
// nothing though it crosses two.
test.each([
  [0, 0.7, [third, 2 * third], 2 * third, [third, 2 * third]],
  [0, third, [third], third, [third]],
  [2 * third, 0.9, [], 2 * third, []],
  [0.9, 0.1, [], 0.9, [2 * third, third]],
  [0.5, third, [], 0.5, [third]],
  [0.4, 0.4, [], 0.4, []],
])('from %d to %d a drag plays and crosses ticks', (from, to, play, highest, crossed) => {
  expect(firedTicks(from, to)).toEqual({ play, highest });
  expect(crossedTicks(from, to)).toEqual(crossed);
});

test.each([
  [undefined, 0, 'arm'],
  [5000, 5000, 'send'],
  [5000, 5001, 'arm'],
])('a tap with the deadline %s at %d: %s', (deadline, now, outcome) =>
  expect(slideTap(deadline, now)).toBe(outcome),
);
