import { useEffect } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import { foreground } from '@/platform/foreground';
import type { HostObject } from '@/shell/host/create-host';

/** Binds the phone's notifications to the account, without asking for a permission. */
export function usePushBinding(host: HostObject, owner: Id | undefined, isOnline: boolean) {
  useEffect(() => {
    if (!owner || !isOnline) return;
    let isBound = false;
    const bind = () =>
      host.push.enable(false).then(
        () => {
          isBound = true;
        },
        // Tried again when the captain comes back, perhaps from the phone's settings.
        () => undefined,
      );
    void bind();
    return foreground.onChange((state) => {
      if (state === 'active' && !isBound) void bind();
    });
  }, [host, owner, isOnline]);
}
