import { useEffect, useEffectEvent } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import type { Id } from '@/domain/records/vocabulary';
import { inPeerWords } from '@/peers/rules/failures';

interface Told<Details> {
  /** Has the record forgotten, so that the same notice or row can open it again. */
  show: (details: Details) => void;
  fail: (problem: string) => void;
}

/** Loads the record that a row or a notice led to, once more whenever the connection returns. */
export function useGivenRecord<Details>(
  id: Id | null,
  load: (id: Id) => Promise<Details>,
  { show, fail }: Told<Details>,
) {
  const { answer, error, isAsking, again } = useAnswer<Details | undefined>(id, async () =>
    id === null ? undefined : load(id).catch(inPeerWords),
  );
  const present = useEffectEvent(show);
  useEffect(() => {
    if (answer) present(answer);
  }, [answer]);
  const tell = useEffectEvent(fail);
  useEffect(() => {
    if (error !== '') tell(error);
  }, [error]);
  return { isOpening: isAsking, again };
}
