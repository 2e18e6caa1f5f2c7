/*
 * Checks the arithmetic of the meter and the moment at which a request crosses the limit, as
 * tables of input and expected result.
 */
import { meterCrossing, pumpMeterModel } from './meter-model';

// Fields that a row leaves out are not compared. In the first row 500 and 500.001 are the same
// number of cents and share one tick; 0 and -3 would stand at 1, 1000 at 0 and 1200 below 0, so
// they get none.
test.each([
  [
    {
      available: 1000,
      requested: 250,
      marks: [500, { amount: 750, label: 'أ' }, 500.001, 0, 1000, 1200, -3],
    },
    {
      remaining: 750,
      requested: 250,
      ratio: 0.75,
      over: 0,
      isOver: false,
      ticks: [0.5, 0.25],
      tickMarks: [{ at: 0.5 }, { at: 0.25, label: 'أ' }],
    },
  ],
  [
    { available: 500, requested: 650.5 },
    { remaining: 0, ratio: 0, over: 150.5, isOver: true },
  ],
  [
    { available: 0, requested: 10, marks: [5, Number.NaN] },
    { ratio: 0, over: 10, isOver: true, ticks: [] },
  ],
  [{ available: 1234.567 }, { remaining: 1234.57, requested: 0, ratio: 1, isOver: false }],
  [
    { available: 100, requested: -5 },
    { remaining: 100, requested: 0 },
  ],
  [
    { available: 100, requested: 100, marks: [Number.NaN] },
    { remaining: 0, isOver: false, ticks: [] },
  ],
])('%j leaves %j', (input, model) => expect(pumpMeterModel(input)).toMatchObject(model));

test.each([
  [false, true, 'over'],
  [true, false, 'back'],
  [false, false, undefined],
  [true, true, undefined],
])('over before: %s, over now: %s', (before, now, crossing) =>
  expect(meterCrossing(before, now)).toBe(crossing),
);
