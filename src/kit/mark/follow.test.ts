/*
 * Checks the word's spring step, its tilt and its resting place above the logo, with the default
 * frame and spring.
 */
import { followStep, tiltOf, wordAnchor } from './follow';

/**
 * Too distant for the logo to push the word, which leaves the spring alone at work.
 */
const far = { x: 900, y: 900, vy: 0 };
const origin = { x: 0, y: 0 };
const word = (x: number, y: number, vx = 0, vy = 0) => ({ x, y, vx, vy });

// The string allows 24 + 32 = 56 points. At a lag of 100 the pull is 320 + 500 * 76 / 100 = 700,
// so 0.004 s gives a speed of -280. The logo keeps the word 29 points away, even in a step of no
// time.
test.each([
  ['rests on its target', word(0, 0), origin, far, 0.016, word(0, 0)],
  ['snaps onto a target that it has all but reached', word(0.01, 0, 0.3, 0.3), origin, far, 0, word(0, 0)],
  ['is never left behind by more than the string', word(100, 0), origin, far, 0.004, word(56, 0, -280)],
  ['stands above a logo that it would cover', word(0, 0), origin, { ...origin, vy: 0 }, 0, word(0, -29)],
  [
    'is pushed by a rising logo',
    word(0, -28),
    { x: 0, y: -20 },
    { ...origin, vy: -50 },
    0,
    word(0, -29, 0, -50),
  ],
])('the word %s', (_, state, target, logo, dt, expected) => {
  expect(followStep(state, target, logo, dt)).toBe(state);
  for (const [name, value] of Object.entries(expected))
    expect([name, state]).toEqual([name, expect.objectContaining({ [name]: expect.closeTo(value, 6) })]);
});

test('a long frame is caught up with in part, and the word comes to rest', () => {
  const late = followStep(word(40, 0), origin, far, 0.2);
  // A frame of 0.2 s counts as 0.05.
  expect(late).toEqual(followStep(word(40, 0), origin, far, 0.05));
  for (let frame = 0; frame < 120; frame++) followStep(late, origin, far, 1 / 60);
  expect(late).toEqual(word(0, 0));
});

// At 30 points the tilt is 16 * tanh(1) = 12.19; it levels off at 16.
test.each([
  [0, 0],
  [30, 12.19],
  [-30, -12.19],
  [1000, 16],
])('a way of %d tilts by %d degrees', (dx, angle) => expect(tiltOf(dx)).toBeCloseTo(angle, 2));

test('the word stands above the logo, along its tilt', () => {
  expect(wordAnchor(200, 300, 0)).toEqual({ x: 200, y: 266 });
  expect(wordAnchor(200, 300, 90).x).toBeCloseTo(234, 9);
  expect(wordAnchor(200, 300, 90).y).toBeCloseTo(300, 9);
});
