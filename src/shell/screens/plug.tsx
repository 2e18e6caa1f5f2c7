/*
 * Registers four screens under the names hub, settings, diagnostics and updates, each a thin
 * wrapper that passes on the host, from which the screen takes its data and actions.
 */
import type { Plug } from '@/contract/plug';
import { DiagnosticsScreen } from './diagnostics-screen';
import { HubScreen } from './hub-screen';
import { SettingsScreen } from './settings-screen';
import { UpdatesScreen } from './updates-screen';

export const plug: Plug = {
  screens: {
    hub: { Screen: ({ host }) => <HubScreen host={host} /> },
    settings: { Screen: ({ host }) => <SettingsScreen host={host} /> },
    diagnostics: { Screen: ({ host }) => <DiagnosticsScreen host={host} /> },
    updates: { Screen: ({ host }) => <UpdatesScreen host={host} /> },
  },
};
