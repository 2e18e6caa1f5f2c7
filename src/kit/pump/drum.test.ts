/*
 * Checks the pure helpers behind the counter, from the written figure through the comparison of
 * two figures to the roll of a single drum. Nothing is rendered and no timer runs: the moment and
 * the easing curve are handed in as arguments, so the expected numbers can be worked out by hand.
 */
import { drumRoll, flightPosition, rollDirection, rollTiming } from './drum-roll';
import { carryLeaving, type DrumSlot, drumSlots } from './drum-slots';
import { pumpFigure } from './figure';

// Rounding to hundredths comes before grouping, so 999.999 becomes 1000.00 and gains a comma,
// while 0.004 falls to 0.
test.each([
  [1234.5, '1,234.5'],
  [1234567.891, '1,234,567.89'],
  [999.999, '1,000'],
  [1000000, '1,000,000'],
  [12.05, '12.05'],
  [0.004, '0'],
  [-3, '0'],
  [Number.NaN, '0'],
])('%d is written %s', (value, figure) => expect(pumpFigure(value)).toBe(figure));

const marks = { stay: '', enter: '+', leave: '-' };
const read = (slots: DrumSlot[]) => slots.map(({ char, state }) => char + marks[state]).join(' ');

// Slots are matched by kind and distance from the right. From 12.5 to 12.75 the point moves from
// distance 1 to 2, so it leaves and enters, while the digit at distance 3 stays and changes from 1
// to 2.
test.each([
  ['', '1,000', '1 , 0 0 0'],
  ['999', '1,000', '1+ ,+ 0 0 0'],
  ['1,000', '999', '1- ,- 9 9 9'],
  ['12.5', '12.75', '1+ 2 2- .+ .- 7+ 5'],
])('from %s to %s: %s', (previous, next, expected) => expect(read(drumSlots(previous, next))).toBe(expected));

test('what still leaves stays until its place is taken', () => {
  const shown = drumSlots('1,000', '999');
  expect(read(carryLeaving(shown, drumSlots('999', '998')))).toBe('1- ,- 9 9 8');
  // The new comma and thousands digit have the keys of the two leaving slots, which are therefore
  // dropped; two slots with one key would clash in React.
  expect(read(carryLeaving(shown, drumSlots('999', '1,001')))).toBe('1+ ,+ 0 0 1');
  expect(shown.find(({ char }) => char === ',')).toMatchObject({ key: 's3', place: 3 });
});

// Rolling down starts one turn higher to stay on the strip: from 9 down to 0 runs from 19 to 10,
// nine steps.
test.each([
  [9, 0, 1, { start: 9, end: 10, steps: 1 }],
  [9, 0, -1, { start: 19, end: 10, steps: 9 }],
  [3, 3, -1, { start: 3, end: 3, steps: 0 }],
  [2.5, 7, 1, { start: 2.5, end: 7, steps: 4.5 }],
  [17, 7, 1, { start: 7, end: 7, steps: 0 }],
])('a drum at %d rolls to %d, direction %d', (position, digit, direction, plan) =>
  expect(drumRoll(position, digit, direction)).toEqual(plan),
);

test('rolls are timed by their way and their place', () => {
  expect(rollTiming(1, 0)).toEqual({ delay: 0, duration: 260 });
  expect(rollTiming(9, 3)).toEqual({ delay: 90, duration: 420 });
  expect(rollTiming(0, 1).duration).toBe(0);
  expect([rollDirection(1, 2), rollDirection(2, 1), rollDirection(1, Number.NaN)]).toEqual([1, -1, 0]);
});

test.each([
  [1020, 4],
  [1130, 5],
  [1500, 8],
])('a drum in flight stands at %d ms at %d', (now, position) => {
  // At 1130 ms, 100 of the 200 ms are over after the delay; the squared half is 0.25, which gives
  // 4 + 4 × 0.25 = 5.
  const flight = { start: 4, end: 8, t0: 1000, delay: 30, duration: 200 };
  expect(flightPosition(flight, now, (progress) => progress ** 2)).toBe(position);
  expect(flightPosition(undefined, now, Math.abs)).toBeUndefined();
});
