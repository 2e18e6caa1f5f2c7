import type { Failure } from '../world/refusal';

export interface Call {
  name: string;
  parameters: unknown;
}

/** What a test has asked the backend to do with the next calls, by name. */
export function createSwitches() {
  const missing = new Set<string>();
  const failures = new Map<string, { failure: Failure; times: number }>();
  const losses = new Map<string, number>();
  const holds = new Map<string, { end: Promise<void>; letGo: () => void }>();
  const answers = new Map<string, unknown[]>();
  const calls: Call[] = [];

  return {
    missing,
    failures,
    losses,
    answers,
    calls,
    /** Calls of this name wait from now on, until they are let go. */
    hold(name: string) {
      if (holds.has(name)) return;
      let letGo = () => {};
      const end = new Promise<void>((resolve) => {
        letGo = resolve;
      });
      holds.set(name, { end, letGo });
    },
    letGo(name: string) {
      holds.get(name)?.letGo();
      holds.delete(name);
    },
    endOfHold: (name: string) => holds.get(name)?.end,
    isMissing: (name: string): boolean => missing.has(name),
    nextFailure(name: string): Failure | undefined {
      const next = failures.get(name);
      if (!next || next.times === 0) return;
      next.times -= 1;
      return next.failure;
    },
    /** Whether the next answer is to be lost on its way. */
    loses(name: string): boolean {
      const left = losses.get(name) ?? 0;
      if (left > 0) losses.set(name, left - 1);
      return left > 0;
    },
    reset() {
      for (const name of holds.keys()) this.letGo(name);
      for (const list of [missing, failures, losses, answers]) list.clear();
      calls.length = 0;
    },
  };
}

export type Switches = ReturnType<typeof createSwitches>;
