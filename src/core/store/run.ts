import type { Id } from '@/domain/records/vocabulary';
import type { Memory } from './memory';

/** Ends a run that something newer has overtaken. */
export class Overtaken extends Error {}

/** One run of a refresh. */
export interface Run {
  /** Whose session it read, once it has. */
  user?: Id;
  /** Ends the run when it was overtaken. Call it after every wait, right before showing or writing anything. */
  check: () => void;
  /** Gives the run up with its requests: those that hang on a dead line would keep the next ones waiting. */
  signal?: AbortSignal;
}

export function beginRun(memory: Memory, signal?: AbortSignal): Run {
  const { generation, patches } = memory;
  return {
    signal,
    check() {
      const isFresh = generation === memory.generation && patches === memory.patches && !memory.authBusy;
      if (!isFresh || signal?.aborted) throw new Overtaken();
    },
  };
}
