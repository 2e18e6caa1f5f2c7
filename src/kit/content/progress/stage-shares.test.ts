/*
 * Pins the running shares: negative counts add nothing, and an empty total gives zeros.
 */
import { stageShares } from './stage-shares';

test.each([
  [
    [1, 1, 2],
    [0.25, 0.5, 1],
  ],
  [
    [3, -5, 0, 1],
    [0.75, 0.75, 0.75, 1],
  ],
  [
    [0, 0],
    [0, 0],
  ],
])('the counts %j fill a bar up to %j', (counts, shares) => expect(stageShares(counts)).toEqual(shares));
