/*
 * Checks the slider's arithmetic as a table of results beside expected values, including shares
 * beyond the track and ranges without room.
 */
import { draggedBy, ratioOf, snap, valueAt } from './range-rules';

const percent = { min: 0, max: 100, step: 1 };
/**
 * The steps land on 0, 3, 6 and 9; the maximum 10 is reached only by clamping.
 */
const thirds = { min: 0, max: 10, step: 3 };

test.each([
  [valueAt(0.5, percent), 50],
  [valueAt(-0.2, thirds), 9],
  [valueAt(1.3, thirds), 0],
  [draggedBy(-0.1, 50, percent), 60],
  [draggedBy(1.5, 50, percent), 0],
  [draggedBy(-0.14, 9, thirds), 9],
  [draggedBy(-0.16, 9, thirds), 10],
  [snap(9 + 3, thirds), 10],
  [snap(10 - 3, thirds), 6],
  [valueAt(0.2, { min: 4, max: 4, step: 1 }), 4],
  [valueAt(0.2, { min: 4, max: 2, step: 1 }), 2],
  [ratioOf(150, percent), 1],
  [ratioOf(25, percent), 0.25],
  [ratioOf(4, { min: 4, max: 4, step: 1 }), 0],
])('case %#: %d', (value, expected) => expect(value).toBe(expected));
