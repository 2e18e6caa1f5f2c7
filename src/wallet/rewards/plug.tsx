/*
 * Registers the rewards screen and ties it to the host, looking up the sent ids by the snapshot's
 * owner.
 */
import type { Plug } from '@/contract/plug';
import type { Id } from '@/domain/records/vocabulary';
import { keptFor } from '@/wallet/kept-for';
import { ClubRewards } from './club-rewards';

/**
 * Held at module level, so it outlasts a mount.
 */
const sentBy = keptFor(() => new Set<Id>());

export const screens: Plug['screens'] = {
  'club-rewards': {
    key: ({ snapshot }) => snapshot.owner,
    Screen: ({ host }) => (
      <ClubRewards
        sent={sentBy(host.snapshot.owner)}
        prefs={host.prefs}
        readonly={host.readonly}
        onBack={() => host.navigate('hub')}
      />
    ),
  },
};
