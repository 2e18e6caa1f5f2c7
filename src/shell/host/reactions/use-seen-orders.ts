import { useEffect } from 'react';
import type { HostState } from '@/contract/host-state';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { HostObject } from '@/shell/host/create-host';

/** Remembers which orders there were when a list first showed: later ones must not push into it. */
export function useSeenOrders(
  host: HostObject,
  snapshot: CaptainSnapshot | null,
  listKey: string,
  seen: HostState['seenOrders'],
) {
  const isKnown = seen?.key === listKey;
  useEffect(() => {
    if (!snapshot || isKnown) return;
    host.set({ seenOrders: { key: listKey, known: new Set(snapshot.orders.map(({ id }) => id)) } });
  }, [host, snapshot, listKey, isKnown]);
}
