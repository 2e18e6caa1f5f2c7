import { useEffect, useEffectEvent, useState } from 'react';
import { messageOf } from '@/core/message-of';
import { useNewestOnly } from './use-newest-only';

interface Heard<Result> {
  answer?: Result;
  /** The question that the answer belongs to. */
  answered?: string;
  error: string;
  failed?: string;
  /** The present question is asked once more. */
  isRunning: boolean;
}

export interface Answer<Result> {
  /** The last answer. It may belong to an earlier question: compare `answered` where that must not show. */
  answer?: Result;
  answered?: string;
  /** Why the present question has no newer answer. */
  error: string;
  isAsking: boolean;
  /** Asks the same once more. The answer comes back also when a newer one shows by then; none after a failure. */
  again: () => Promise<Result | undefined>;
}

/**
 * What a screen asks the server for itself: asked when it shows and whenever `question`, a text that names
 * everything asked for, becomes another. Null asks nothing. `wait` holds the question back while it still
 * changes.
 */
export function useAnswer<Result>(
  question: string | null,
  ask: () => Promise<Result>,
  wait = 0,
): Answer<Result> {
  const [heard, setHeard] = useState<Heard<Result>>({ error: '', isRunning: false });
  const begin = useNewestOnly();

  const [known, setKnown] = useState(question);
  if (question !== known) {
    setKnown(question);
    // Asked once more later, as when the connection is back, it has not failed yet.
    setHeard((before) => ({ ...before, error: '', failed: undefined }));
  }

  const load = (): Promise<Result | undefined> => {
    if (question === null) return Promise.resolve(undefined);
    const isNewest = begin();
    return ask().then(
      (answer) => {
        if (isNewest()) setHeard({ answer, answered: question, error: '', isRunning: false });
        return answer;
      },
      (failure: unknown) => {
        const failed = { error: messageOf(failure), failed: question, isRunning: false };
        if (isNewest()) setHeard((before) => ({ ...before, ...failed }));
        return undefined;
      },
    );
  };
  const again = () => {
    if (question !== null) setHeard((before) => ({ ...before, error: '', isRunning: true }));
    return load();
  };

  const loadNow = useEffectEvent(load);
  const forget = useEffectEvent(begin);
  useEffect(() => {
    // What was asked before counts no more, also while the new question is held back.
    forget();
    if (question === null) return;
    if (wait === 0) return void loadNow();
    const timer = setTimeout(() => void loadNow(), wait);
    return () => clearTimeout(timer);
  }, [question, wait]);

  const isSettled = heard.answered === question || heard.failed === question;
  return {
    answer: heard.answer,
    answered: heard.answered,
    error: heard.failed === question ? heard.error : '',
    isAsking: question !== null && (heard.isRunning || !isSettled),
    again,
  };
}
