import type { CaptainSnapshot } from './records/snapshot';

/** Measures the age of a held snapshot without trusting the device's wall clock. */
export interface LeaseClock {
  /** Monotonic reading at which the clock was started. */
  start: number;
  /** When the snapshot was saved, in epoch milliseconds. */
  savedAt: number;
  /** What had passed since then when the clock was started. */
  elapsed: number;
}

const LEASE = 4 * 60 * 60 * 1000;

export const leaseClock = (savedAt: number, now = Date.now(), start = performance.now()): LeaseClock => ({
  start,
  savedAt,
  elapsed: Math.max(0, now - savedAt),
});

export const leaseAge = (clock: LeaseClock, now = performance.now()): number =>
  Math.max(0, now - clock.start) + clock.elapsed;

/** Whether this user may still read the snapshot without the backend. */
export function readableOffline(
  snapshot: Pick<CaptainSnapshot, 'owner' | 'savedAt' | 'tokenUntil'> & { captain: { active: boolean } },
  owner: string,
  now = Date.now(),
  age = 0,
): boolean {
  const { savedAt, tokenUntil } = snapshot;
  const wallAge = now - savedAt;
  return (
    snapshot.owner === owner &&
    snapshot.captain.active === true &&
    wallAge >= 0 &&
    savedAt + Math.max(wallAge, age) < Math.min(tokenUntil, savedAt + LEASE)
  );
}
