/*
 * Pins the limits of the two swipe rules with tables of releases and finger positions.
 */
import { band, swipeCommits } from './swipe-rules';

test.each([
  ['half-way and fast', 50, 701, true],
  ['half-way at the limit', 50, 700, false],
  ['short of half-way, however fast', 44, 5000, false],
  ['at the line, even on the way back', 82, -900, true],
  ['without any way', 0, 900, false],
])('a release %s', (_, percent, velocity, commits) => {
  // 50 percent becomes 150 of 300; a percent of 0 also makes the way 0, as before the track is
  // measured.
  expect(swipeCommits(percent * 3, percent && 300, velocity)).toBe(commits);
});

test.each([
  [-30, -10],
  [120, 120],
  [330, 310],
])('a finger at %i takes the thumb to %i of 300', (finger, thumb) => expect(band(finger, 300)).toBe(thumb));
