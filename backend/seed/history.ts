import { damascus, fromDamascus } from '@/domain/damascus';
import type { World } from '../world/world';

const DAY = 24 * 3_600_000;

/** Times around now, in Damascus days. */
export function calendar(now: number) {
  const { y, m, d } = damascus(now);
  const midnight = fromDamascus(y, m, d).getTime();
  return {
    daysAgo: (days: number, hour: number) => midnight - days * DAY + hour * 3_600_000,
    /** A moment between midnight (0) and now (1), so that today is never empty. */
    today: (part: number) => midnight + (now - midnight) * part,
    ahead: (hours: number) => now + hours * 3_600_000,
  };
}

export type Calendar = ReturnType<typeof calendar>;

export interface Moment {
  at: number;
  happens(): void;
}

/** Lets the past happen in its order, by the same rules as the present. */
export function relive(world: World, moments: readonly Moment[]) {
  for (const { at, happens } of moments.toSorted((a, b) => a.at - b.at)) {
    world.clock.moveTo(at);
    happens();
  }
  world.clock.moveTo(Date.now());
}
