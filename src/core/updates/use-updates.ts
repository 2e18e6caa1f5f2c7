/*
 * Builds one updater and one automatic downloader when the module loads, and lets components use
 * them through a hook. Components therefore share the same state, while the effects start both
 * parts and pass on the permission to download.
 */
import { useEffect } from 'react';
import { useStore } from 'zustand';
import { config } from '@/core/config';
import { clock } from '@/platform/clock';
import { foreground as phoneForeground } from '@/platform/foreground';
import { network } from '@/platform/network';
import { createAutomaticDownload } from './create-automatic-download';
import { createUpdates } from './create-updates';
import { checkApk, installPreparedApk, prepareApk } from './package-update';
import type { UpdateState } from './update-state';

const foreground = {
  isActive: () => phoneForeground.state() === 'active',
  onChange: (listener: () => void) => phoneForeground.onChange(listener),
};

const updates = createUpdates({
  supported: !config.preview,
  checkApk,
  prepareApk,
  installPreparedApk,
  foreground,
});
const automatic = createAutomaticDownload({ updates, clock, foreground, network });

/**
 * Taken off the object once, so these functions must work without `this`.
 */
const { state, check, download, install } = updates;

/** The application's own updates. `enabled` and `autoDownload` together allow downloads that nobody asked for. */
export function useUpdates(enabled: boolean, autoDownload: boolean): UpdateState {
  useEffect(automatic.start, []);
  useEffect(updates.start, []);
  // Runs again when either flag changes; one false flag withdraws the permission.
  useEffect(() => automatic.allow(enabled && autoDownload), [enabled, autoDownload]);
  return { ...useStore(state), check, download, install };
}
