/*
 * Offers the peer transfers screen to the host and translates the host into the screen's props. Of
 * the store the screen gets only the reading and saving of drafts; the kind and ids to start with
 * come from the host, and two callbacks set those ids back to null once they were shown.
 */
import type { Plug } from '@/contract/plug';
import { tellThem } from '@/core/store/is-still-theirs';
import { PeerTransfers } from './transfers/peer-transfers';

export const plug: Plug = {
  screens: {
    'peer-transfers': {
      // Differs as soon as either the owner or the captain differs.
      key: ({ snapshot }) => `${snapshot.owner} ${snapshot.captain.id}`,
      Screen: ({ host }) => {
        // A refresh that fails after a change is swallowed in onChanged, so it does not end as an
        // unhandled rejection.
        const { readDraft, saveDraft, refreshAfterChange } = host.store;
        const { owner, captain, savedAt } = host.snapshot;
        return (
          <PeerTransfers
            captainId={captain.id}
            ownerId={owner}
            stamp={savedAt}
            store={{ readDraft, saveDraft }}
            readonly={host.readonly}
            hidden={host.prefs.hideBalance}
            initialKind={host.peerKind}
            initialId={host.peerId}
            initialRequestId={host.peerRequestId}
            onInitialShown={() => host.set({ peerId: null })}
            onInitialRequestShown={() => host.set({ peerRequestId: null })}
            onBack={() => host.navigate(host.peerFrom)}
            onChanged={() => void refreshAfterChange().catch(() => undefined)}
            tellLate={tellThem(host)}
          />
        );
      },
    },
  },
};
