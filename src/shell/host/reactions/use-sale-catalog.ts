import { useEffect } from 'react';
import { messageOf } from '@/core/message-of';
import type { Id } from '@/domain/records/vocabulary';
import type { HostObject } from '@/shell/host/create-host';

/** Loads the products for sale for the captain who wants them; null while nobody does. */
export function useSaleCatalog(host: HostObject, captain: Id | null) {
  useEffect(() => {
    if (!captain) return;
    let isCurrent = true;
    host.api.catalog().then(
      (products) => {
        if (isCurrent) host.set({ products });
      },
      (failure: unknown) => {
        if (isCurrent) host.set({ catalogError: messageOf(failure) });
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [host, captain]);
}
