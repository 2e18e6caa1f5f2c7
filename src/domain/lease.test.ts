/*
 * These tests pin down when a saved captain snapshot may be read without the backend, and how its
 * age is measured. The table starts from one readable snapshot and changes a single condition per
 * row, so each refusal has one cause. The last test covers the clock that supplies the age.
 */
import { leaseAge, leaseClock, readableOffline } from './lease';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const saved = Date.parse('2026-03-07T09:00:00Z');
const snapshot = { owner: 'user', captain: { active: true }, savedAt: saved, tokenUntil: saved + 9 * HOUR };

test.each([
  ['a minute before the end', {}, 4 * HOUR - MINUTE, 0, true],
  ['after four hours', {}, 4 * HOUR, 0, false],
  ['after the session token has expired', { tokenUntil: saved + HOUR }, HOUR, 0, false],
  ['without a token expiry', { tokenUntil: 0 }, MINUTE, 0, false],
  ['with the device clock before the save', {}, -1, 0, false],
  ['with the device clock moved back', {}, HOUR, 4 * HOUR, false],
  ['of an inactive captain', { captain: { active: false } }, MINUTE, 0, false],
  ['of another user', { owner: 'other' }, MINUTE, 0, false],
])('a snapshot %s', (_, change, passed, age, readable) => {
  // Wall time and measured age both count, and the larger wins: with one hour passed on the wall
  // but a measured age of four, the lease is already over.
  expect(readableOffline({ ...snapshot, ...change }, 'user', saved + passed, age)).toBe(readable);
});

test('the age goes by the monotonic clock and never shrinks', () => {
  const clock = leaseClock(saved, saved + HOUR, 500);
  expect(leaseAge(clock, 500 + MINUTE)).toBe(HOUR + MINUTE);
  // A monotonic reading below the start, 100 against 500, adds nothing, so the hour already
  // elapsed remains.
  expect(leaseAge(clock, 100)).toBe(HOUR);
  expect(leaseClock(saved, saved - HOUR, 0).elapsed).toBe(0);
});
