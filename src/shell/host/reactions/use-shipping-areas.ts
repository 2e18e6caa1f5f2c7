/*
 * Asks for the captain's shipping settings when an owner is online and keeps only the number of
 * areas.
 */
import { useEffect } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import type { HostObject } from '@/shell/host/create-host';

/** Learns whether the captain has areas that carriers deliver to. */
export function useShippingAreas(host: HostObject, owner: Id | undefined, isOnline: boolean) {
  useEffect(() => {
    if (!owner || !isOnline) return;
    let isCurrent = true;
    host.api.captainShippingSettings().then(
      ({ areas }) => {
        if (isCurrent) host.set({ shippingAreas: areas.length });
      },
      () => undefined,
    );
    // An answer that arrives after the owner changed or the connection went must not be written
    // into the next account's state.
    return () => {
      isCurrent = false;
    };
  }, [host, owner, isOnline]);
}
