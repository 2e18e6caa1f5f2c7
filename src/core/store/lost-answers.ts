import { NetworkError } from '@/core/backend/errors';
import { within } from '@/core/backend/time-limit';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Finding } from '@/domain/traces';
import type { StoreOperations } from './captain-store';
import type { Memory } from './memory';

/** How long a button waits to learn what became of its change, and how often the day is asked for meanwhile. */
const PATIENCE = 10_000;
const AGAIN = 2_000;
/** How long the server may still be at work on what the day doesn't show. */
const DOUBT = 60_000;

/** What the server made of a change whose answer was lost. */
export interface Trace<Result> {
  /** Reads it from the refreshed day. */
  find: Finding<Result>;
  /** Takes it when it comes to light only after the failure was told. */
  late: (result: Result) => void;
}

/** Null is what some changes give. */
const isFound = <Result>(result: Result | false | undefined): result is Result =>
  result !== false && result !== undefined;

/**
 * After a lost answer nobody knows whether the server has made the change. The next day that is asked for after it
 * tells; until then nothing else goes out.
 */
export function createLostAnswers(
  memory: Memory,
  { refresh, refreshAnew }: Pick<StoreOperations, 'refresh' | 'refreshAnew'>,
) {
  /** How many changes nobody knows the fate of. */
  let unknown = 0;
  /** Rises with every change that can be looked for. */
  let changes = 0;
  /** One change can be a part of another, and fails it with its own failure. */
  const lookedFor = new WeakSet<Error>();

  /** The day that tells; null when the captain leaves before it comes. */
  async function nextDay() {
    unknown += 1;
    const day = await memory.nextDay();
    unknown -= 1;
    return day;
  }

  /** Asks for the day until it comes; fails when that takes too long. */
  async function inTime(day: Promise<CaptainSnapshot | null>) {
    void refreshAnew();
    const asking = setInterval(() => void refresh(), AGAIN);
    try {
      return await within(PATIENCE, null, () => day);
    } finally {
      clearInterval(asking);
    }
  }

  /** Goes on looking until the captain leaves or makes another change, which may be the same once more. */
  async function lookOn<Result>(
    first: Promise<CaptainSnapshot | null>,
    before: CaptainSnapshot,
    { find, late }: Trace<Result>,
  ) {
    const change = changes;
    let day = await first;
    const end = memory.elapsed() + DOUBT;
    while (day && change === changes && memory.elapsed() <= end) {
      const result = find(day, before);
      if (isFound(result)) return late(result);
      day = await memory.nextDay();
    }
  }

  /** The answer to `work`, or what the refreshed day tells in its place; only what leaves a trace is looked for. */
  return async function answerTo<Result>(
    work: () => Promise<Result>,
    before: CaptainSnapshot,
    trace?: Trace<Result>,
  ): Promise<{ result: Result; isShown: boolean }> {
    if (unknown > 0) throw new Error('انتظر اكتمال العملية الحالية');
    if (trace) changes += 1;
    const { generation } = memory;
    try {
      return { result: await work(), isShown: false };
    } catch (failure) {
      const isLost = failure instanceof NetworkError && !lookedFor.has(failure);
      if (!trace || !isLost || generation !== memory.generation) throw failure;
      lookedFor.add(failure);
      const day = nextDay();
      const after = await inTime(day).catch(() => memory.publish({ readonly: true }));
      const result = after ? trace.find(after, before) : undefined;
      if (isFound(result)) return { result, isShown: true };
      void lookOn(day, before, trace);
      throw failure;
    }
  };
}
