import type { HostLists } from '@/contract/host-lists';
import type { HostState, StatusChip } from '@/contract/host-state';
import { isDue, isPostponedAway } from '@/domain/followups/followups';
import { applyLens, type LensContext } from '@/domain/lenses/apply-lens';
import type { LensSort } from '@/domain/lenses/lenses';
import { filterOrders } from '@/domain/orders/order-list';
import { followupStatuses, isOpen } from '@/domain/orders/order-status';
import type { FollowupMap } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { isShipping } from '@/domain/shipping/stages';

/** Orders whose agreed delivery window has come, or that have none. */
export const withoutPostponed = (orders: readonly Order[], followups: FollowupMap, now: number) =>
  orders.filter((order) => !isPostponedAway(followups[order.id], now));

/** The postponed orders, the next to deliver first. */
export const postponedOf = (orders: readonly Order[], followups: FollowupMap) =>
  applyLens(
    orders.filter((order) => followups[order.id]?.postpone),
    'soonest',
    { followups },
  );

/** The count on every chip; carrier orders have a list of their own while shipping is in use. */
export function countChips(
  active: readonly Order[],
  postponed: readonly Order[],
  shippingOn: boolean,
): HostLists['chipCounts'] {
  const counts: Partial<Record<StatusChip | Order['status'], number>> = {};
  const count = (chip: keyof typeof counts) => {
    counts[chip] = (counts[chip] ?? 0) + 1;
  };
  if (postponed.length > 0) counts.postponed = postponed.length;
  for (const order of active) {
    if (shippingOn && isShipping(order)) continue;
    count(order.status);
    if (followupStatuses.includes(order.status)) count('followup');
  }
  return counts;
}

export const countOpenDoors = (active: readonly Order[]) =>
  active.filter((order) => isOpen(order) && !isShipping(order)).length;

interface Offered {
  all: readonly Order[];
  active: readonly Order[];
  postponed: readonly Order[];
  shippingOn: boolean;
}

/** The orders of the chosen chip; a search looks through every status, newest first. */
export function ordersOfList(
  { all, active, postponed, shippingOn }: Offered,
  tab: StatusChip,
  search: string,
  sort: LensSort,
  context: LensContext,
): Order[] {
  if (tab === 'postponed' && !search) return applyLens(postponed, sort, context);
  const base = search ? all : active;
  const offered = shippingOn ? base.filter((order) => !isShipping(order)) : base;
  const found = filterOrders(offered, tab === 'postponed' ? 'followup' : tab, search, 'newest');
  return search ? found : applyLens(found, sort, context);
}

/** Orders that came while the list was on screen wait behind their button. */
export function splitFresh(
  orders: Order[],
  seen: HostState['seenOrders'],
  taken: HostState['takenOrders'],
  listKey: string,
) {
  if (seen?.key !== listKey) return { shown: orders, fresh: [] };
  const isKnown = ({ id, order_no }: Order) => seen.known.has(id) || taken.has(order_no);
  const fresh = orders.filter((order) => !isKnown(order));
  return { shown: fresh.length > 0 ? orders.filter(isKnown) : orders, fresh };
}

const dueTabs: readonly StatusChip[] = ['no_answer', 'closed', 'followup', 'postponed'];

/** The orders of a follow-up list that need the captain now. */
export function countDue(shown: readonly Order[], tab: StatusChip, followups: FollowupMap, now: number) {
  if (!dueTabs.includes(tab)) return 0;
  return shown.filter(({ id }) => isDue(followups[id]?.call, now) || isDue(followups[id]?.postpone, now))
    .length;
}
