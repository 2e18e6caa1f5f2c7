/*
 * Imitates script updates with one stored setting. Fetching moves an update from available to
 * pending, reloading clears the pending flag, and the hook follows each change.
 */
import { useSyncExternalStore } from 'react';
import type { ScriptSettings } from './device';
import type { scriptUpdates as native, useScriptUpdates as nativeState } from './script-updates';
import { createSetting } from './setting.web';

const settings = createSetting<ScriptSettings>('scripts', {
  isEnabled: false,
  isAvailable: false,
  updateId: null,
  isPending: false,
  progress: null,
});

export const setScripts = (change: Partial<ScriptSettings>) => settings.set({ ...settings.get(), ...change });

export const scriptUpdates: typeof native = {
  isEnabled: () => settings.get().isEnabled,
  check: async () => ({ isAvailable: settings.get().isAvailable, isRollBack: false }),
  async fetch() {
    // Read before setScripts clears the flag; afterwards isNew would be false every time.
    const isNew = settings.get().isAvailable;
    setScripts({ isAvailable: false, isPending: isNew });
    return { isNew, isRollBack: false };
  },
  async reload() {
    // The setting outlives the reload, so without this the new page would still show an update
    // waiting.
    setScripts({ isPending: false });
    location.reload();
  },
};

export const useScriptUpdates: typeof nativeState = () =>
  useSyncExternalStore(settings.onChange, settings.get);
