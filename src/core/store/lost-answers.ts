import { NetworkError } from '@/core/backend/errors';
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

const failed = () => false;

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

  /** Asks for the day until it comes, and tells whether it did in time. */
  async function hasComeInTime(day: Promise<unknown>): Promise<boolean> {
    refreshAnew().catch(failed);
    const asking = setInterval(() => refresh().catch(failed), AGAIN);
    let patience: ReturnType<typeof setTimeout> | undefined;
    const end = new Promise<boolean>((resolve) => {
      patience = setTimeout(resolve, PATIENCE, false);
    });
    const isInTime = await Promise.race([day.then(() => true), end]);
    clearInterval(asking);
    clearTimeout(patience);
    return isInTime;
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
      unknown += 1;
      const day = memory.nextDay().finally(() => {
        unknown -= 1;
      });
      const isInTime = await hasComeInTime(day);
      const after = isInTime ? await day : null;
      const result = after ? trace.find(after, before) : undefined;
      if (isFound(result)) return { result, isShown: true };
      if (!isInTime) memory.publish({ readonly: true });
      void lookOn(day, before, trace);
      throw failure;
    }
  };
}
