import type { Instant } from '@/domain/records/vocabulary';

/** The one clock of a world: it runs like the machine's, and can be moved. */
export interface Clock {
  /** Epoch milliseconds. */
  now(): number;
  /** The time so many milliseconds from now, as records keep it. */
  instant(later?: number): Instant;
  moveTo(time: number): void;
  moveBy(milliseconds: number): void;
}

export function createClock(): Clock {
  let ahead = 0;
  const now = () => Date.now() + ahead;
  return {
    now,
    instant: (later = 0) => new Date(now() + later).toISOString(),
    moveTo: (time) => {
      ahead = time - Date.now();
    },
    moveBy: (milliseconds) => {
      ahead += milliseconds;
    },
  };
}
