import type { HostActions } from '@/contract/host';
import type { HostState } from '@/contract/host-state';
import { messageOf } from '@/core/message-of';
import type { HostCore, Scene } from '@/shell/host/host-core';
import type { Changes } from './changes';

/** The release to offer now: one that was not put away, while nothing else wants the captain. */
export function offeredUpdate({ screen, updates }: Omit<Scene, 'insets'>, state: HostState, isBusy: boolean) {
  const release = updates?.release;
  const isQuiet = screen !== 'updates' && !state.sheet && !state.confirmation && !isBusy;
  return release && release.versionCode !== state.dismissedVersion && isQuiet ? release : null;
}

/** The offer of a newer release. */
export function createUpdates(core: HostCore, { show }: Changes) {
  const updatePrompt = () => offeredUpdate(core.scene(), core.get(), core.captain().busy);

  const dismissUpdate: HostActions['dismissUpdate'] = () => {
    const release = core.scene().updates?.release;
    if (release) core.set({ dismissedVersion: release.versionCode });
  };

  const checkUpdates: HostActions['checkUpdates'] = async () => {
    try {
      const release = await core.scene().updates?.check();
      // The updates screen shows it itself.
      if (release) core.set({ dismissedVersion: release.versionCode });
      else show('تطبيقك محدّث');
    } catch (failure) {
      show(messageOf(failure), true);
    }
  };

  return { updatePrompt, dismissUpdate, checkUpdates };
}
