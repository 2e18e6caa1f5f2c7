/*
 * Checks the time arithmetic of a plan against fixed values of `now`. Results are read back as
 * day, hour and minute in Damascus, so the cases can cross midnight without depending on the time
 * zone of the machine.
 */
import { damascus } from '@/domain/damascus';
import { etaAt, nextAt, openingFace, type PlanTimeChoice } from './plan-time';

/** A time of 10 March in Damascus, three hours ahead of universal time. */
const at = (time: string) => Date.parse(`2026-03-10T${time}+03:00`);
const clockOf = (eta: string | null) => {
  const { d, h, min } = damascus(eta ?? 0);
  return `${d} ${h}:${String(min).padStart(2, '0')}`;
};
const noon = { hour: 12, minute: 0, pm: true };

// 10:33 rounds up to 10:35, but 10:30:40 gives 10:30, because the seconds are dropped before
// rounding up.
test.each<[PlanTimeChoice, string, string]>([
  ['30', '10:03:00', '10 10:35'],
  ['30', '10:00:40', '10 10:30'],
  ['60', '10:57:00', '10 12:00'],
  ['120', '22:30:00', '11 0:30'],
])('%s minutes from %s', (choice, now, eta) => {
  expect(clockOf(etaAt(choice, noon, at(now)))).toBe(eta);
});

// 8:45 is exactly 60 minutes back and stays today; 8:30 is 75 back and moves to tomorrow.
test.each([
  ['09:45:00', 9, 0, '10 9:00'],
  ['09:45:00', 8, 45, '10 8:45'],
  ['09:45:00', 8, 30, '11 8:30'],
  ['23:10:00', 0, 0, '11 0:00'],
])('at %s the clock time %i:%i', (now, hour, minute, eta) => {
  expect(clockOf(nextAt(hour, minute, at(now)).toISOString())).toBe(eta);
});

// Minute 58 rounds to 60 and carries into the hour, so 23:58 wraps to midnight.
test.each([
  [null, '23:10:00', { hour: 12, minute: 0, pm: false }],
  [null, '11:20:00', { hour: 12, minute: 0, pm: true }],
  ['14:35:00', '09:00:00', { hour: 2, minute: 35, pm: true }],
  ['14:58:00', '09:00:00', { hour: 3, minute: 0, pm: true }],
  ['23:58:00', '09:00:00', { hour: 12, minute: 0, pm: false }],
])('the clock of a plan for %s opened at %s', (eta, now, face) => {
  expect(openingFace(eta && new Date(at(eta)).toISOString(), at(now))).toEqual(face);
});
