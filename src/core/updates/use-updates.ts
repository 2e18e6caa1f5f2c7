import { useEffect } from 'react';
import { useStore } from 'zustand';
import { config } from '@/core/config';
import { clock } from '@/platform/clock';
import { foreground } from '@/platform/foreground';
import { network } from '@/platform/network';
import { createUpdates } from './create-updates';
import { checkApk, installPreparedApk, prepareApk } from './package-update';
import type { UpdateState } from './update-state';

const updates = createUpdates({
  supported: !config.preview,
  checkApk,
  prepareApk,
  installPreparedApk,
  clock,
  foreground: {
    isActive: () => foreground.state() === 'active',
    onChange: (listener) => foreground.onChange(listener),
  },
  network,
});

const { check, download, install } = updates;

/** The application's own updates. `enabled` and `autoDownload` together allow downloads that nobody asked for. */
export function useUpdates(enabled: boolean, autoDownload: boolean): UpdateState {
  useEffect(updates.start, []);
  useEffect(() => updates.allowAutomatic(enabled && autoDownload), [enabled, autoDownload]);
  return { ...useStore(updates.state), check, download, install };
}
