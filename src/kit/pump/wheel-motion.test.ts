/*
 * Rolls a drum under fake timers from figure 3 and records the values its position reports, to
 * check where rolls start, pass and stop.
 */
import { createWheel } from './wheel-motion';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, number[][], number[], number]>([
  // Each roll is its digit, its direction and the milliseconds until the next one.
  [
    'rolls on the way that the amount goes',
    [
      [9, 1, 500],
      [0, 1, 400],
    ],
    [9, 10],
    0,
  ],
  [
    'goes on from where it is drawn',
    [
      [9, 1, 200],
      [2, -1, 500],
    ],
    [12],
    2,
  ],
  [
    'stays at a digit that comes back before the roll began',
    [
      [5, 1, 10],
      [3, -1, 500],
    ],
    [3],
    3,
  ],
])('a drum %s', async (_, rolls, ends, digit) => {
  const wheel = createWheel(3);
  const drawn: number[] = [3];
  wheel.position.addListener(({ value }) => drawn.push(value));
  for (const [to = 0, direction, ms = 0] of rolls) {
    // A roll may start ten figures further on with the same digit in view: the second case leaves
    // a place between 3 and 9 downward, yet ends at 12.
    const before = (drawn.at(-1) ?? 0) % 10;
    const start = drawn.length;
    wheel.roll(to, direction === 1 ? 1 : -1, 1);
    expect((drawn[start] ?? 0) % 10).toBeCloseTo(before, 1);
    await jest.advanceTimersByTimeAsync(ms);
  }
  expect(drawn).toEqual(expect.arrayContaining(ends));
  expect((drawn.at(-1) ?? 0) % 10).toBe(digit);
});
