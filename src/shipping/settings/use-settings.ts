import { useRef, useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { NetworkError } from '@/core/backend/errors';

interface Held<Result> {
  result: Result;
  /** How many saves had been answered when it was asked for. */
  saves: number;
}

/**
 * Settings that the server keeps: as the last load gave them, or the answer to a save since. What is known stays while
 * it is loaded again.
 */
export function useSettings<Result>(readonly: boolean, load: () => Promise<Result>) {
  const saves = useRef(0);
  const [saved, setSaved] = useState<Held<Result>>();
  const { answer, error, isAsking, again } = useAnswer(
    readonly ? null : 'settings',
    async (): Promise<Held<Result>> => {
      const before = saves.current;
      return { result: await load(), saves: before };
    },
  );
  const held = saved && (!answer || saved.saves > answer.saves) ? saved : answer;
  return {
    settings: held?.result,
    error,
    isAsking,
    again,
    /** Takes the answer to a save in. When it is lost, another load tells whether the change is there. */
    async save(send: () => Promise<Result>, isThere: (now: Result) => boolean) {
      try {
        const result = await send();
        saves.current += 1;
        setSaved({ result, saves: saves.current });
      } catch (failure) {
        const now = failure instanceof NetworkError ? await again() : undefined;
        if (!now || !isThere(now.result)) throw failure;
      }
    },
  };
}
