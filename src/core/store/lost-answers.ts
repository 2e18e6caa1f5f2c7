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

export const untraced = { find: () => undefined, late: () => undefined };

/**
 * After a lost answer nobody knows whether the server has made the change. The next day that is asked for after it
 * tells; until then the store is read-only, and nothing else goes out.
 */
export function createLostAnswers(
  memory: Memory,
  { refresh, refreshAfterChange }: Pick<StoreOperations, 'refresh' | 'refreshAfterChange'>,
) {
  const failed = () => false;
  let endDoubt = () => {};

  /** Goes on looking until the captain makes another change, which may be the same once more. */
  function doubt<Result>(before: CaptainSnapshot, { find, late }: Trace<Result>) {
    const end = memory.watch(
      ({ snapshot }) => snapshot,
      (after) => {
        const result = after?.owner === before.owner && find(after, before);
        if (!isFound(result)) return;
        endDoubt();
        late(result);
      },
    );
    const timer = setTimeout(end, DOUBT);
    endDoubt = () => {
      clearTimeout(timer);
      end();
    };
  }

  async function learn(fate: Promise<unknown>): Promise<boolean> {
    refreshAfterChange().catch(failed);
    const asking = setInterval(() => refresh().catch(failed), AGAIN);
    let patience: ReturnType<typeof setTimeout> | undefined;
    const end = new Promise<boolean>((resolve) => {
      patience = setTimeout(resolve, PATIENCE, false);
    });
    const isKnown = await Promise.race([fate.then(() => true), end]);
    clearInterval(asking);
    clearTimeout(patience);
    return isKnown;
  }

  /** The answer to `work`, or what the refreshed day tells in its place. */
  return async function answerTo<Result>(
    work: () => Promise<Result>,
    before: CaptainSnapshot,
    trace: Trace<Result>,
  ): Promise<{ result: Result; isShown: boolean }> {
    const { find, late } = trace;
    endDoubt();
    try {
      return { result: await work(), isShown: false };
    } catch (failure) {
      if (!(failure instanceof NetworkError)) throw failure;
      const fate = new Promise<Result | false | undefined>((resolve) => {
        memory.lost.add((after) => resolve(after.owner === before.owner && find(after, before)));
      });
      if (await learn(fate)) {
        const result = await fate;
        if (isFound(result)) return { result, isShown: true };
        doubt(before, trace);
      } else {
        memory.publish({ readonly: true });
        void fate.then((result) => isFound(result) && late(result));
      }
      throw failure;
    }
  };
}
