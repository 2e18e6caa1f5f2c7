import { useEffect } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { PeerTransferKind } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { inPeerWords } from '@/peers/rules/failures';
import type { CompositionObject } from './composition';

/** Typing pauses this long before the server is asked. */
const PAUSE = 240;

interface Asked {
  kind: PeerTransferKind;
  search: string;
  repeated?: Id;
  readonly: boolean;
}

/** The captains and goods that fit the search; what the server tells is remembered for the draft. */
export function usePeerContext(composition: CompositionObject, { kind, search, repeated, readonly }: Asked) {
  const source = search === '' ? repeated : undefined;
  const { answer, error, isAsking, again } = useAnswer(
    readonly ? null : JSON.stringify([kind, search, source]),
    () => (source ? api.peerRepeatContext(source) : api.peerContext(kind, search)).catch(inPeerWords),
    search === '' ? 0 : PAUSE,
  );
  useEffect(() => {
    if (answer) composition.learn(answer);
  }, [answer, composition]);
  useEffect(() => {
    if (error !== '') composition.say(error);
  }, [error, composition]);
  return { context: answer, isLoading: isAsking, reload: () => void again() };
}
