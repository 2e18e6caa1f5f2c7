import type { Plug } from '@/contract/plug';
import { DiagnosticsScreen } from './diagnostics-screen';
import { HubScreen } from './hub-screen';
import { SettingsScreen } from './settings-screen';
import { UpdatesScreen } from './updates-screen';

export const plug: Plug = {
  screens: {
    hub: { draw: (host) => <HubScreen host={host} /> },
    settings: { draw: (host) => <SettingsScreen host={host} /> },
    diagnostics: { draw: (host) => <DiagnosticsScreen host={host} /> },
    updates: { draw: (host) => <UpdatesScreen host={host} /> },
  },
};
