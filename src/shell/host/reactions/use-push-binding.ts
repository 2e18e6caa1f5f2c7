import { useEffect } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import type { HostObject } from '@/shell/host/create-host';

/** Binds the phone's notifications to the account, without asking for a permission. */
export function usePushBinding(host: HostObject, owner: Id | undefined, isOnline: boolean) {
  useEffect(() => {
    if (owner && isOnline) host.push.enable(false).catch(() => undefined);
  }, [host, owner, isOnline]);
}
