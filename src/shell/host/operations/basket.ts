/*
 * Opens the basket sheet and marks its products as prepared through the captain's store; a failed
 * save ends as text in basketError instead of being thrown.
 */
import type { HostActions } from '@/contract/host';
import { markPrepared, pickingRows } from '@/core/basket/picking';
import { messageOf } from '@/core/message-of';
import { haptic } from '@/platform/haptics';
import type { HostCore } from '@/shell/host/host-core';

/** The products to pack for the orders on the way. */
export function createBasket(core: HostCore) {
  const openBasket: HostActions['openBasket'] = () =>
    core.set({ basketError: '', toast: null, sheet: { kind: 'basket' } });

  const pick: HostActions['pick'] = async (key) => {
    const { snapshot, savePrepared, prefs } = core.captain();
    if (!snapshot) return;
    core.set({ basketError: '' });
    try {
      // The row is worked out from the prepared state handed in here. It is marked while something
      // remains, unmarked at 0, and an unknown key changes nothing.
      await savePrepared((prepared) => {
        const row = pickingRows(core.lists().allOrders, prepared).find((each) => each.key === key);
        return row ? markPrepared(row, prepared, row.remaining > 0) : prepared;
      });
      if (prefs.haptics) haptic('selection');
    } catch (failure) {
      core.set({ basketError: messageOf(failure) });
    }
  };

  return { openBasket, pick };
}
