import type { Plug } from '@/contract/plug';
import { ClubRewards } from './club-rewards';

export const screens: Plug['screens'] = {
  'club-rewards': {
    key: ({ snapshot }) => snapshot.owner,
    Screen: ({ host }) => (
      <ClubRewards prefs={host.prefs} readonly={host.readonly} onBack={() => host.navigate('hub')} />
    ),
  },
};
