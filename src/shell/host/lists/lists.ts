/*
 * Turns the snapshot, the preferences, the prepared map and the host's state into the one
 * HostLists object that is read elsewhere. The single steps are functions wrapped in derive, each
 * of which remembers its last inputs and result. listsOf calls them in the order of their
 * dependence, so a list that comes out unchanged spares the steps after it. Orders are first split
 * into all, private and shipping, then into active and postponed, and at last narrowed by chip,
 * search and lens to the list on show.
 */
import type { HostLists } from '@/contract/host-lists';
import type { HostState } from '@/contract/host-state';
import { type PickingRow, type PreparedMap, pickingCount, pickingRows } from '@/core/basket/picking';
import { damascusDay } from '@/domain/damascus';
import { depositEntry } from '@/domain/deposits/deposit-page';
import { followupsByOrder } from '@/domain/followups/followups';
import type { LensContext } from '@/domain/lenses/apply-lens';
import { lensKeyOf, parseLenses } from '@/domain/lenses/lenses';
import { parseManual } from '@/domain/lenses/manual-order';
import { isPrivate, privateOpen } from '@/domain/orders/order-rights';
import { openStatuses } from '@/domain/orders/order-status';
import { cartTotals } from '@/domain/orders/sale-cart';
import type { Preferences } from '@/domain/preferences';
import type { Notification } from '@/domain/records/captain';
import type { Area, Decision, FollowupMap, Revision } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import { remindedToday } from '@/domain/shipping/pickup-reminders';
import { findReassignMatches } from '@/domain/shipping/reassign';
import { isShipping } from '@/domain/shipping/stages';
import { isResting } from '@/orders/shipping-badge/badge-rules';
import { holdsByOrder } from '@/orders/stock-hold/hold-rules';
import { notificationUnread } from '@/settings/notifications/notification-unread';
import { derive } from './derive';
import { countFollowups } from './followup-counts';
import {
  countChips,
  countDue,
  countOpenDoors,
  ordersOfList,
  postponedOf,
  splitFresh,
  withoutPostponed,
} from './order-lists';

/**
 * Shared on purpose: a new empty array on each run would be a different input to derive and make
 * it compute again. It must never be written to.
 */
const none: never[] = [];

/**
 * Of several items with the same key the last one wins. The decisions are therefore reversed
 * first, and the revisions are not.
 */
const byId = <Item>(items: readonly Item[], key: (item: Item) => Id) =>
  new Map(items.map((item) => [key(item), item]));

/**
 * flatMap adds an area id as it is and nothing for an empty array, so orders with another status
 * or without an area drop out.
 */
const routeAreasOf = (orders: readonly Order[]): ReadonlySet<Id> =>
  new Set(orders.flatMap(({ status, area_id }) => (status === 'in_delivery' && area_id ? area_id : none)));

const countShipping = (orders: readonly Order[]) =>
  orders.filter(({ shipping_stage: stage }) => stage && !isResting(stage)).length;

/**
 * Rows of 3 and 1 pieces give 2 when kinds are counted and 4 otherwise.
 */
const totalOf = (rows: readonly PickingRow[], unit: Preferences['basketCount']) =>
  unit === 'kinds' ? rows.length : rows.reduce((sum, { quantity }) => sum + quantity, 0);

const countUnread = (notices: readonly Notification[], email: string) =>
  notices.filter((notice) => notificationUnread(notice, email)).length;

/**
 * Wrapped in derive below, because an object literal written straight into listsOf would be new on
 * each run and make the list be sorted again.
 */
const contextOf = (
  followups: FollowupMap,
  now: number,
  manual: readonly Id[],
  routeAreas: ReadonlySet<Id>,
): LensContext => ({ followups, now, manual, routeAreas });

/**
 * Bundled for the same reason as the context. derive compares only arrays item by item, so this
 * object stays the same just as long as its four inputs do.
 */
const offeredOf = (all: Order[], active: Order[], postponed: Order[], shippingOn: boolean) => ({
  all,
  active,
  postponed,
  shippingOn,
});

/** Names the list on show: which orders it holds, and in what order. */
export const listKeyOf = (prefs: Preferences, { listTab, search }: HostState) =>
  [listTab, search.trim(), prefs.lenses, prefs.manualOrders, prefs.areaOrder].join('|');

/**
 * A function, so that each call of createLists gets memories of its own. Two users of one set
 * would keep pushing out each other's last results.
 */
const derivations = () => ({
  allOrders: derive((orders: Order[]) => orders.filter((order) => !isPrivate(order))),
  privateOrders: derive((orders: Order[]) => privateOpen(orders)),
  shippingOrders: derive((orders: Order[]) => orders.filter(isShipping)),
  shippingCount: derive(countShipping),
  matches: derive(findReassignMatches),

  followups: derive(followupsByOrder),
  followupCounts: derive(countFollowups),
  revisions: derive((revisions: Revision[]) => byId(revisions, ({ order_id }) => order_id)),
  // An order's newest decision stands first.
  decisions: derive((decisions: Decision[]) => byId([...decisions].reverse(), ({ order_id }) => order_id)),
  areas: derive((areas: Area[]) => byId(areas, ({ id }) => id)),
  holds: derive(holdsByOrder),

  active: derive(withoutPostponed),
  postponed: derive(postponedOf),
  offered: derive(offeredOf),
  chipCounts: derive(countChips),
  openDoors: derive(countOpenDoors),

  lenses: derive(parseLenses),
  manual: derive(parseManual),
  routeAreas: derive(routeAreasOf),
  lensContext: derive(contextOf),
  list: derive(ordersOfList),
  split: derive(splitFresh),
  dueInList: derive(countDue),

  reminded: derive(remindedToday),
  basket: derive(pickingRows),
  deposits: derive(depositEntry),
  cart: derive(cartTotals),
  unread: derive(countUnread),
});

/**
 * Derives everything that screens show. Each value is computed again only when one of its own inputs changed,
 * whoever asks: a drawing, or an operation that must not miss the newest state.
 */
export function createLists() {
  // Made once, outside listsOf; made inside, they would start each run with nothing remembered.
  const derived = derivations();

  const listsOf = (
    snapshot: CaptainSnapshot | null,
    prefs: Preferences,
    prepared: PreparedMap,
    state: HostState,
  ): HostLists => {
    const { now, listTab } = state;
    // Without a snapshot the lists come out empty instead of failing, and a screen can read them
    // before anybody has signed in.
    const orders = snapshot?.orders ?? none;
    const operations = snapshot?.operations;

    const allOrders = derived.allOrders(orders);
    const privateOrders = derived.privateOrders(orders);
    const shippingOrders = derived.shippingOrders(allOrders);
    // One carrier order is enough, and so is one shipping area without any order. The answer
    // decides whether carrier orders leave the chips and the list, and whether the mode preference
    // counts at all.
    const shippingOn = shippingOrders.length > 0 || state.shippingAreas > 0;

    const followupMap = derived.followups(operations?.followups ?? none);
    // Each new now filters again, but when the same orders come out, derive returns the earlier
    // array and the chips are not counted anew.
    const activeOrders = derived.active(allOrders, followupMap, now);
    // Does not depend on now: a postponed order whose window has come stands both here and among
    // the active ones.
    const postponedOrders = derived.postponed(allOrders, followupMap);
    const chipCounts = derived.chipCounts(activeOrders, postponedOrders, shippingOn);
    // Summed from the chips, so carrier orders are left out while shipping is in use. Private
    // orders never reach the chips and are added to openCount separately.
    const openOrders = openStatuses.reduce((sum, status) => sum + (chipCounts[status] ?? 0), 0);

    const lenses = derived.lenses(prefs.lenses);
    const manual = derived.manual(prefs.manualOrders);
    const lensKey = lensKeyOf(listTab);
    const lens = lenses[lensKey];
    const routeAreas = derived.routeAreas(allOrders);
    // A lens without an arrangement of its own gets the shared empty array, which keeps the
    // context the same from run to run.
    const lensContext = derived.lensContext(followupMap, now, manual[lensKey] ?? none, routeAreas);

    // Trimmed before use, since a search of mere spaces must count as none; listKeyOf trims
    // likewise, so spaces do not change the key.
    const search = state.search.trim();
    const listKey = listKeyOf(prefs, state);
    const offered = derived.offered(allOrders, activeOrders, postponedOrders, shippingOn);
    const listOrders = derived.list(offered, listTab, search, lens.sort, lensContext);
    // The known orders are used only if they were noted under this same listKey; otherwise the
    // whole list is shown and nothing is fresh.
    const { shown: shownOrders, fresh: freshOrders } = derived.split(
      listOrders,
      state.seenOrders,
      state.takenOrders,
      listKey,
    );

    // Takes all orders, not the list on show, so neither a chip nor a search changes the basket.
    const basketRows = derived.basket(allOrders, prepared);

    return {
      allOrders,
      privateOrders,
      shippingOrders,
      shippingOn,
      mode: shippingOn ? prefs.ordersMode : 'delivery',
      activeOrders,
      postponedOrders,
      chipCounts,

      operations,
      followupMap,
      revisionMap: derived.revisions(operations?.revisions ?? none),
      decisionMap: derived.decisions(operations?.decisions ?? none),
      areaMap: derived.areas(operations?.areas ?? none),
      holdMap: derived.holds(snapshot?.holds ?? none),
      followupCounts: derived.followupCounts(allOrders, followupMap, now),

      lenses,
      lensKey,
      lens,
      lensContext,
      manual,
      listOrders,
      listKey,
      shownOrders,
      freshOrders,
      dueInList: derived.dueInList(shownOrders, listTab, followupMap, now),

      openCount: openOrders + privateOrders.length,
      deliveryCount: derived.openDoors(activeOrders) + privateOrders.length,
      shippingCount: derived.shippingCount(shippingOrders),
      reassignMatches: derived.matches(shippingOrders),
      remindedSet: derived.reminded(prefs.pickupReminded, damascusDay(now)),

      basketRows,
      remaining: pickingCount(basketRows, prefs.basketCount),
      preparationTotal: totalOf(basketRows, prefs.basketCount),

      depositEntry: derived.deposits(snapshot?.investDeposits),
      cartTotals: derived.cart(state.cart, prefs.privateProfit),
      currency: snapshot?.settings.currency ?? '',
      business: snapshot?.settings.business_name || 'Olvessa',
      unread: snapshot ? derived.unread(snapshot.notifications, snapshot.captain.email) : 0,
    };
  };

  // With the same four inputs the same object comes back. Any new state object runs listsOf again,
  // and then the inner memories keep the single parts.
  return derive(listsOf);
}
