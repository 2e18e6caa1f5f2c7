import { useEffect } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import type { HostObject } from '@/shell/host/create-host';

/** Opens what a tapped notification is about; any other notification brings fresh data. */
export function usePushListener(host: HostObject, owner: Id | undefined) {
  useEffect(() => {
    if (!owner) return;
    return host.push.listen(host.actions.openOrder, host.refreshStore);
  }, [host, owner]);
}
