/*
 * Creates one `PendingEditors` for the life of the calling component and sums up its entries on
 * each render. The registry replaces its map when an entry changes, which is what makes
 * `useSyncExternalStore` render again.
 */
import { useState, useSyncExternalStore } from 'react';
import { PendingEditors, type PrefSectionKey } from './pending-registry';

export interface PendingRegistry {
  /** For `PendingProvider`. */
  registry: PendingEditors;
  count: number;
  problem: string | null;
  sections: ReadonlySet<PrefSectionKey>;
  applyAll: () => Promise<void>;
  discardAll: () => void;
}

/** One apply and one discard for every editor below the screen that calls this. */
export function usePendingRegistry(): PendingRegistry {
  const [registry] = useState(() => new PendingEditors());
  const entries = useSyncExternalStore(registry.subscribe, registry.current);
  const all = [...entries.values()];
  return {
    registry,
    count: all.reduce((sum, { count }) => sum + count, 0),
    problem: all.find(({ problem }) => problem)?.problem ?? null,
    sections: new Set(all.flatMap(({ section }) => section ?? [])),
    // The search for problems uses the entries of this render, whereas the handlers are looked up
    // in the registry while it runs.
    applyAll: () => registry.applyAll(entries),
    discardAll: registry.discardAll,
  };
}
