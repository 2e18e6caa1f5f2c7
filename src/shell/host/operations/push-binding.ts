/*
 * Enables notifications through the captain's mutate and, by default, tells the outcome in a
 * toast.
 */
import type { HostActions } from '@/contract/host';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';

/** Notifications for this account on this phone, asked for by the captain. */
export function createPushBinding(core: HostCore, { show, failureTeller }: Changes) {
  const enablePush: HostActions['enablePush'] = async (report = true) => {
    const tellFailure = failureTeller();
    try {
      await core.captain().mutate(() => core.push.enable());
      if (report) show('الإشعارات مفعلة لهذا الحساب');
    } catch (failure) {
      // A silent caller gets the failure itself; otherwise it is told here and the promise
      // resolves.
      if (!report) throw failure;
      tellFailure(failure);
    }
  };

  return { enablePush };
}
