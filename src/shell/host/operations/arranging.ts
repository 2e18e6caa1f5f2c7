/*
 * Lets a captain rearrange orders, area groups and status chips in a draft that lives in the host
 * state until it is saved. Starting takes the lists as they stand, keeps an untouched copy beside
 * them as initial, and saving compares the two before it writes the preferences and drops the
 * draft.
 */
import type { HostActions } from '@/contract/host';
import type { ArrangeLists } from '@/contract/host-state';
import { serializeLenses } from '@/domain/lenses/lenses';
import { orderBy, parseIdList, serializeManual } from '@/domain/lenses/manual-order';
import { groupByArea } from '@/domain/orders/area-groups';
import type { HostCore } from '@/shell/host/host-core';
import { statusChips } from '@/shell/host/status-chips';
import type { Changes } from './changes';

const sameOrder = (one: readonly string[], other: readonly string[]) => one.join() === other.join();

/** The captain's own order of the orders, their areas and the status chips. */
export function createArranging(core: HostCore, { show }: Changes) {
  function currentLists(): ArrangeLists {
    const { shownOrders, operations } = core.lists();
    const { areaOrder, statusOrder } = core.captain().prefs;
    const areas = groupByArea(shownOrders, operations?.areas, operations?.provinces).map(({ key }) => key);
    const states = statusChips.map(([key]) => key);
    const itself = (key: string) => key;
    return {
      orders: shownOrders.map(({ id }) => id),
      areas: [...orderBy(areas, itself, parseIdList(areaOrder, 200))],
      states: [...orderBy(states, itself, parseIdList(statusOrder, 20))],
    };
  }

  const startArrange: HostActions['startArrange'] = (wanted) => {
    // A search shows orders of every list; only the chip's own list can be arranged.
    core.set({ search: '' });
    // Taken after the search is cleared, since the lists are worked out from the state at the
    // moment of the call. With fewer than two area groups, a wish for areas becomes orders.
    const initial = currentLists();
    const tab = wanted === 'areas' && initial.areas.length < 2 ? 'orders' : wanted;
    core.set({
      arrange: { ...initial, tab, lensKey: core.lists().lensKey, initial },
      arrangeReview: false,
    });
  };

  const saveArrange: HostActions['saveArrange'] = async () => {
    const { arrange } = core.get();
    if (!arrange) return;
    const { manual, lenses } = core.lists();
    const { lensKey, orders, areas, states, initial } = arrange;
    const sorted = { ...lenses, [lensKey]: { ...lenses[lensKey], sort: 'manual' } };

    // The ids are stored even when nobody moved them, but the list turns manual only if they
    // differ from initial. Moving just the areas therefore leaves its sort alone. The lens is the
    // one noted at the start.
    await core.captain().savePreferences({
      manualOrders: serializeManual({ ...manual, [lensKey]: orders }),
      areaOrder: areas.join(','),
      statusOrder: states.join(','),
      lenses: serializeLenses(sameOrder(orders, initial.orders) ? lenses : sorted),
    });
    // Reached only after the preferences are saved; a failure goes to the caller and leaves the
    // draft for another try.
    core.set({ arrange: null, arrangeReview: false });
    show('حُفظ ترتيبك');
  };

  const chooseMode: HostActions['chooseMode'] = (ordersMode) =>
    core
      .captain()
      .savePreferences({ ordersMode })
      .catch(() => undefined);

  return { startArrange, saveArrange, chooseMode };
}
