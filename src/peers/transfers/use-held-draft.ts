/*
 * Keeps the prepared transfer of one owner in memory and in the store together. A read on mount,
 * and again for another owner, fills `held`; after that `save` and `remove` change the state first
 * and then return the store's own promise, so the screen doesn't wait for storage and the caller
 * can still handle a failure.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { CaptainStore } from '@/core/store/captain-store';
import type { Id } from '@/domain/records/vocabulary';
import { type PeerDraftEnvelope, peerDraftName, restorePeerDraft } from '@/peers/rules/drafts';
import { type DraftPlace, draftPlace } from '@/peers/sending/draft-place';

export type DraftStore = Pick<CaptainStore, 'readDraft' | 'saveDraft'>;

export interface HeldDraft {
  /** The one transfer that is prepared on this device, as it was changed last. */
  held: PeerDraftEnvelope | null;
  isLoaded: boolean;
  drafts: Pick<DraftPlace<PeerDraftEnvelope>, 'save' | 'remove'>;
}

export function useHeldDraft(owner: Id, store: DraftStore): HeldDraft {
  const [held, setHeld] = useState<PeerDraftEnvelope | null>(null);
  const [isLoaded, setLoaded] = useState(false);
  const place = draftPlace<PeerDraftEnvelope>(store, owner, peerDraftName);

  // An effect event reaches the current `place`, which is built anew on each render, without
  // making the effect run again. A failed read counts as no draft, so loading still ends.
  const read = useEffectEvent(() => place.read().catch(() => null));
  useEffect(() => {
    let isOver = false;
    void read().then((kept) => {
      // A read that ends after unmount or a change of owner must not overwrite the state.
      if (isOver) return;
      setHeld(restorePeerDraft(kept, owner));
      setLoaded(true);
    });
    return () => {
      isOver = true;
    };
  }, [owner]);

  return {
    held,
    isLoaded,
    drafts: {
      save(envelope) {
        setHeld(envelope);
        return place.save(envelope);
      },
      remove(request) {
        // Clears the state only if it still holds this request; a draft with another request
        // stays.
        setHeld((known) => (known?.draft.request === request ? null : known));
        return place.remove(request);
      },
    },
  };
}
