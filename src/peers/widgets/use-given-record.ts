import { useEffect, useEffectEvent } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import type { Id } from '@/domain/records/vocabulary';
import { inPeerWords } from '@/peers/rules/failures';

/**
 * Loads the record that a notice led to. `show` has it forgotten, so that the same notice can open it again; until
 * then it is tried whenever there is a connection.
 */
export function useGivenRecord<Details>(
  id: Id | null,
  load: (id: Id) => Promise<Details>,
  show: (details: Details) => void,
) {
  const { answer, error, isAsking, again } = useAnswer<Details | undefined>(id, async () =>
    id === null ? undefined : load(id).catch(inPeerWords),
  );
  const present = useEffectEvent(show);
  useEffect(() => {
    if (answer) present(answer);
  }, [answer]);
  return { error, isOpening: isAsking, again };
}
