import { useEffect } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import { links } from '@/platform/links';
import type { HostObject } from '@/shell/host/create-host';

/** Opens the orders that links name, while somebody is signed in. */
export function useLinks(host: HostObject, owner: Id | undefined) {
  useEffect(() => {
    if (!owner) return;
    void host.openLaunchLink();
    return links.onArrive(host.openLink);
  }, [host, owner]);
}
