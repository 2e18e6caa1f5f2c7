import type { HostActions } from '@/contract/host';
import { within } from '@/core/backend/time-limit';
import { messageOf } from '@/core/message-of';
import { serializeLenses } from '@/domain/lenses/lenses';
import type { Id } from '@/domain/records/vocabulary';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';

/** Milliseconds until the list has drawn what was just changed. */
const ROWS_DRAWN = 80;
const LIST_SORTED = 120;
const FLASH = 2200;
const PATIENCE = 10_000;

/** Orders opened by their id, and brought into view in the list. */
export function createOpeningOrders(core: HostCore, { show, openSheet, hasRoom }: Changes) {
  const openOrder: HostActions['openOrder'] = async (id) => {
    const { snapshot, readonly, refresh } = core.captain();
    if (!snapshot) return;
    const isSameAccount = () => core.captain().snapshot?.owner === snapshot.owner;
    const find = () => core.captain().snapshot?.orders.find((order) => order.id === id);
    const { sheet: covered } = core.get();
    try {
      // A notice of a new order is often what brings the captain back: the day on its way has it.
      if (readonly && !find()) await within(PATIENCE, null, refresh);
      const order =
        find() ?? (core.captain().readonly ? null : await core.api.order(id, snapshot.captain.id));
      if (!isSameAccount()) return;
      if (order && !hasRoom(covered)) return;
      if (order) openSheet({ kind: 'details', order });
      else show('هذا الطلب غير متاح لحسابك الحالي أو غير محفوظ على الجهاز', true);
    } catch (failure) {
      if (isSameAccount()) show(messageOf(failure), true);
    }
  };

  /** Opens the order's area when it is collapsed. */
  function openArea(id: Id) {
    const { lens, areaMap, allOrders } = core.lists();
    const { prefs, savePreferences } = core.captain();
    if (!lens.group) return;
    const area = allOrders.find((order) => order.id === id)?.area_id ?? '';
    const group = areaMap.has(area) ? area : 'none';
    const collapsed = prefs.collapsedAreas.split(',');
    if (!collapsed.includes(group)) return;
    const collapsedAreas = collapsed.filter((key) => key !== group).join(',');
    savePreferences({ collapsedAreas }).catch(() => undefined);
  }

  const scrollToOrder: HostActions['scrollToOrder'] = (id) => {
    openArea(id);
    setTimeout(() => core.refs.ordersList.current?.showOrder(id), ROWS_DRAWN);
  };

  const saveLens: HostActions['saveLens'] = async (lens) => {
    const { lenses, lensKey } = core.lists();
    const { topOrder } = core.notes();
    await core.captain().savePreferences({ lenses: serializeLenses({ ...lenses, [lensKey]: lens }) });
    if (topOrder) setTimeout(() => scrollToOrder(topOrder), LIST_SORTED);
  };

  const showFresh: HostActions['showFresh'] = () => {
    const { snapshot } = core.captain();
    if (!snapshot) return;
    const { listKey, listOrders, freshOrders } = core.lists();
    core.set({ seenOrders: { key: listKey, known: new Set(snapshot.orders.map(({ id }) => id)) } });

    const [fresh] = freshOrders;
    if (!fresh) return;
    const first = fresh.id;
    // In a long list the new order can stand below the rows that show.
    const listLimit = Math.max(core.get().listLimit, listOrders.indexOf(fresh) + 1);
    core.set({ flashId: first, listLimit });
    scrollToOrder(first);
    setTimeout(() => {
      if (core.get().flashId === first) core.set({ flashId: null });
    }, FLASH);
  };

  return { openOrder, scrollToOrder, saveLens, showFresh };
}
