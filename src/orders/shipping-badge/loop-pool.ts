/** Counts the animations that may run without end at one time. */
export interface LoopPool {
  /** Whether a slot was free; it is taken then. */
  claim: () => boolean;
  release: () => void;
  used: () => number;
}

export function createLoopPool(slots: number): LoopPool {
  let used = 0;
  return {
    claim() {
      if (used >= slots) return false;
      used += 1;
      return true;
    },
    release() {
      used = Math.max(0, used - 1);
    },
    used: () => used,
  };
}
