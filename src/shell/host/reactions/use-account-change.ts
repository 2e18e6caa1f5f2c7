/*
 * Calls followAccount once on mounting, then leaves it registered with onCaptain until cleanup.
 */
import { useEffect } from 'react';
import type { HostObject } from '@/shell/host/create-host';

/** Follows who is signed in. */
export function useAccountChange(host: HostObject) {
  useEffect(() => {
    host.followAccount();
    return host.onCaptain(host.followAccount);
  }, [host]);
}
