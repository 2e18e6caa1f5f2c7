import { useEffect } from 'react';
import type { HostObject } from '@/shell/host/create-host';

/** Follows the list on show. It learns of a change before anything is drawn, so that none is drawn twice. */
export function useSeenOrders(host: HostObject) {
  useEffect(() => {
    host.followList();
    const endings = [host.onCaptain(host.followList), host.subscribe(host.followList)];
    return () => {
      for (const end of endings) end();
    };
  }, [host]);
}
