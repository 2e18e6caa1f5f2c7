/*
 * Loads a captain's full statement and passes each fresh one to the caller's storage for later
 * reading. In readonly mode the stored copy is read and the server is not asked. An effect saves
 * the answer once it arrives, and a failed save only changes the notice, not the statement
 * returned.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import type { FullStatement } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';

/** Where the last statement is kept for reading without a connection. */
export interface StatementCopy {
  read: () => Promise<FullStatement | null>;
  save: (statement: FullStatement) => Promise<void>;
}

interface Loaded {
  statement: FullStatement | null;
  isFresh: boolean;
}

/** The captain's full statement: from the server, or the kept copy while that can't be asked. */
export function useFullStatement(captain: Id, readonly: boolean, copy: StatementCopy) {
  const [unsaved, setUnsaved] = useState('');
  const { answer, error, isAsking, again } = useAnswer<Loaded>(`${captain} ${readonly}`, async () =>
    readonly
      ? { statement: await copy.read(), isFresh: false }
      : { statement: await api.statement(captain), isFresh: true },
  );

  // An effect event is no dependency, so a caller that builds a new copy object at each render
  // does not cause another save.
  const save = useEffectEvent(copy.save);
  // The cleanup keeps a save that settles after a newer answer or an unmount from changing the
  // notice.
  useEffect(() => {
    if (!answer?.isFresh || !answer.statement) return;
    let isCurrent = true;
    save(answer.statement).then(
      () => isCurrent && setUnsaved(''),
      (failure: unknown) => isCurrent && setUnsaved(messageOf(failure)),
    );
    return () => {
      isCurrent = false;
    };
  }, [answer]);

  const told = readonly ? 'آخر بيانات محفوظة على الجهاز' : error || unsaved;
  return { statement: answer?.statement ?? null, notice: isAsking ? '' : told, isLoading: isAsking, again };
}
