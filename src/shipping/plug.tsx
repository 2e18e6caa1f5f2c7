import type { Plug } from '@/contract/plug';
import { reassignSheets } from './reassign/plug';
import { ShippingSettingsScreen } from './settings/settings-screen';
import { stepSheets } from './step-sheet/plug';

export const plug: Plug = {
  screens: {
    preferences: { key: ({ snapshot }) => snapshot.owner, Screen: ShippingSettingsScreen },
  },
  sheets: { ...stepSheets, ...reassignSheets },
};
