import type { Id } from '@/domain/records/vocabulary';
import { random } from '@/platform/random';

export interface KeptRequest {
  /** The id under which this content is sent: the same until it is settled, another for other content. */
  idFor: (...content: unknown[]) => Id;
  /** The server has answered for good: the same content is a new request from now on. */
  settle: () => void;
}

/** The server records a request once, so one whose answer was lost is sent again under its id. */
export function createKeptRequest(): KeptRequest {
  let kept: { id: Id; content: string } | undefined;
  return {
    idFor(...content) {
      const text = JSON.stringify(content);
      if (kept?.content !== text) kept = { id: random.uuid(), content: text };
      return kept.id;
    },
    settle() {
      kept = undefined;
    },
  };
}
