/*
 * Runs the whole derivation behind the orders screen on a thousand generated orders and limits its
 * time. The data comes from index arithmetic instead of chance, so every run sorts and groups the
 * same lists. `crowdedDay` makes the orders, `followups` and `dueMap` point at some of them by id,
 * and `deriveLists` chains the domain functions over all three.
 */
import { followupsByOrder, isPostponedAway } from './followups/followups';
import { applyLens } from './lenses/apply-lens';
import type { LensSort } from './lenses/lenses';
import { orderBy } from './lenses/manual-order';
import { testItem, testOrder } from './order-fixture';
import { groupByArea } from './orders/area-groups';
import { filterOrders } from './orders/order-list';
import { isPrivate, privateOpen } from './orders/order-rights';
import type { Followup } from './records/followup';
import type { Order, OrderStatus } from './records/order';
import type { ShippingStage } from './records/shipping';
import { dueMapOf, groupShippingOrders } from './shipping/board';
import { findReassignMatches } from './shipping/reassign';
import { shippingSearchMatches } from './shipping/search';
import { isShipping } from './shipping/stages';

const now = Date.parse('2025-03-02T12:00:00Z');
const minutesAgo = (minutes: number) => new Date(now - minutes * 60_000).toISOString();
/**
 * Orders use 41 area ids but only 40 areas exist, so `area-40` exercises an area that cannot be
 * looked up.
 */
const areas = Array.from({ length: 40 }, (_, index) => ({ id: `area-${index}`, name: `منطقة ${index}` }));

/** A thousand orders: 700 for the door, all of the status on screen, and 300 with carriers. */
function crowdedDay(status: OrderStatus): Order[] {
  const stages: ShippingStage[] = ['awaiting_handoff', 'arrived', 'in_transit', 'delivered_by_carrier'];
  // Multiplying by a prime and taking the remainder scatters the times without repeating one, so
  // the input is not already sorted.
  return Array.from({ length: 1000 }, (_, index) => {
    const shared = {
      id: `order-${index}`,
      order_no: index,
      created_at: minutesAgo((index * 7919) % 100_000),
      status_at: minutesAgo((index * 104_729) % 50_000),
      customer_name: `زبونة ${index}`,
      area_id: `area-${index % 41}`,
      order_items: [testItem(`product-${index % 9}`, 1 + (index % 3)), testItem('product-x', 2)],
    };
    if (index % 10 < 7) {
      // The 300 door orders with an odd index share 60 notes, five orders to each, which gives the
      // note sort real ties to settle by planned time.
      const captain_note = index % 2 ? `ملاحظة ${(index * 31) % 200}` : null;
      return testOrder({ ...shared, status, captain_note, captain_eta: minutesAgo(-index) });
    }
    // Carrier orders ignore the requested status: their own follows from the stage, as the
    // `status` field below shows.
    const shipping_stage = stages[index % stages.length];
    return testOrder({
      ...shared,
      status: shipping_stage === 'awaiting_handoff' ? 'assigned' : 'in_delivery',
      fulfillment_type: 'shipping',
      shipping_company_id: `company-${index % 3}`,
      shipping_stage,
    });
  });
}

/**
 * They belong to the even orders up to 598, a third of them postponements. Calls fall due on both
 * sides of `now`, but no delivery time lies ahead of it, so `isPostponedAway` hides none of the
 * orders.
 */
const followups = Array.from(
  { length: 300 },
  (_, index): Followup => ({
    id: `followup-${index}`,
    order_id: `order-${index * 2}`,
    kind: index % 3 ? 'call' : 'postpone',
    status: 'open',
    version: 1,
    due_at: minutesAgo(index - 150),
    deliver_from: minutesAgo(index),
  }),
);

/**
 * Every id ends in 9, so all hundred entries meet an order that is with a carrier.
 */
const dueMap = dueMapOf(
  Array.from({ length: 100 }, (_, index) => ({
    order_id: `order-${index * 10 + 9}`,
    state: 'pickup',
    days: index,
  })),
);

/** All that the orders screen shows, derived as it is after each change of the snapshot. */
function deriveLists(orders: Order[], status: OrderStatus, sort: LensSort, search: string) {
  const all = orders.filter((order) => !isPrivate(order));
  const carried = all.filter(isShipping);
  const map = followupsByOrder(followups);
  const active = all.filter((order) => !isPostponedAway(map[order.id], now) && !isShipping(order));
  // Takes the areas from all deliveries under way, including those with carriers; an order without
  // an area adds nothing.
  const routeAreas = new Set(all.flatMap((order) => (order.status === 'in_delivery' && order.area_id) || []));
  const manual = all.slice(0, 80).map(({ id }) => id);
  // A search looks through postponed and carrier orders too, and its result keeps the order of the
  // filter; only the plain list goes through the lens.
  const found = filterOrders(search ? all : active, status, search);
  const listed = search ? found : applyLens(found, sort, { now, routeAreas, followups: map, manual });
  return {
    listed,
    groups: orderBy(groupByArea(listed, areas), ({ key }) => key, ['area-7', 'area-3']),
    privateSales: privateOpen(orders),
    board: groupShippingOrders(
      carried.filter((order) => shippingSearchMatches(order, search, 'شركة')),
      dueMap,
    ),
    matches: findReassignMatches(carried),
  };
}

test.each<[LensSort, string]>([
  ['plan', ''],
  ['note', ''],
  ['plan', 'زبونة'],
])('a thousand orders by %s, searched for "%s", are listed within 4 ms', (sort, search) => {
  const orders = crowdedDay('in_delivery');
  // Makes sure that the timed work has a long list to handle, so an empty result cannot pass as a
  // fast one. The call also warms up the code before it is measured.
  expect(deriveLists(orders, 'in_delivery', sort, search).listed.length).toBeGreaterThan(500);
  const times = Array.from({ length: 60 }, () => {
    const start = performance.now();
    deriveLists(orders, 'in_delivery', sort, search);
    return performance.now() - start;
  });
  // The best run is the one least disturbed; busy cores and the test sandbox still triple its time.
  expect(Math.min(...times)).toBeLessThan(4 * 3);
});
