import type { HostCore } from '@/shell/host/host-core';
import { listKeyOf } from '@/shell/host/lists/lists';

/** Remembers which orders there were when a list first showed: later ones must not push into it. */
export function createSeenOrders(core: HostCore) {
  function followList() {
    const { snapshot, prefs } = core.captain();
    const state = core.get();
    const key = listKeyOf(prefs, state);
    if (!snapshot || state.seenOrders?.key === key) return;
    core.set({ seenOrders: { key, known: new Set(snapshot.orders.map(({ id }) => id)) } });
  }

  return { followList };
}
