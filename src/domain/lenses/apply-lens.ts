import { arabicOrder } from '@/domain/collation';
import { isDue } from '@/domain/followups/followups';
import { piecesOf } from '@/domain/orders/order-items';
import { numberOr } from '@/domain/received-values';
import type { FollowupMap } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { timeValue } from '@/domain/time-value';
import type { LensSort } from './lenses';
import { placeIn } from './manual-order';

/** What sorting needs to know besides the orders. */
export interface LensContext {
  /** Epoch milliseconds. */
  now?: number;
  /** The areas that the captain is delivering in. */
  routeAreas?: ReadonlySet<Id>;
  followups?: FollowupMap;
  /** The captain's own order of the list. */
  manual?: readonly Id[];
}

/** A value to sort by, the smallest first; orders without one (NaN) come last. */
type Reading = (order: Order) => number;

const created: Reading = (order) => timeValue(order.created_at);
const planned: Reading = (order) => timeValue(order.captain_eta);
const statusTime: Reading = (order) => timeValue(order.status_at);

const largestFirst =
  (read: Reading): Reading =>
  (order) =>
    -read(order);

/** Ranks the orders by their notes; sorting the notes alone compares each pair only once. */
function noteRank(orders: readonly Order[]): Reading {
  const notes = [...new Set(orders.flatMap((order) => order.captain_note || []))].sort(arabicOrder);
  const ranks = new Map<string, number>();
  let rank = 0;
  for (const [index, note] of notes.entries()) {
    if (arabicOrder(notes[index - 1] ?? note, note) !== 0) rank = index;
    ranks.set(note, rank);
  }
  return (order) => ranks.get(order.captain_note ?? '') ?? Number.NaN;
}

/** What each sort reads, the decisive value last. */
const readings: Record<LensSort, (context: LensContext, orders: readonly Order[]) => Reading[]> = {
  oldest: () => [],
  newest: () => [largestFirst(created)],
  amount: () => [largestFirst((order) => numberOr(order.total, Number.NaN))],
  pieces: () => [largestFirst(piecesOf)],
  route: ({ routeAreas }) => [(order) => (order.area_id && routeAreas?.has(order.area_id) ? 0 : 1)],
  plan: () => [planned],
  note: (_, orders) => [planned, noteRank(orders)],
  started: () => [statusTime],
  overdue: ({ followups, now }) => [
    (order) => {
      const call = followups?.[order.id]?.call;
      return isDue(call, now) ? timeValue(call?.due_at) : Number.NaN;
    },
  ],
  nextCall: ({ followups }) => [(order) => timeValue(followups?.[order.id]?.call?.due_at)],
  updated: () => [largestFirst(statusTime)],
  soonest: ({ followups }) => [(order) => timeValue(followups?.[order.id]?.postpone?.deliver_from)],
  manual: ({ manual = [] }) => {
    const place = placeIn(manual);
    return [(order) => place(order.id)];
  },
};

function sortedBy(orders: readonly Order[], read: Reading): Order[] {
  const last = (value: number) => (Number.isNaN(value) ? Number.MAX_VALUE : value);
  return orders
    .map((order) => ({ order, value: last(read(order)) }))
    .sort((a, b) => a.value - b.value)
    .map(({ order }) => order);
}

/** A new list of the orders, sorted as the lens asks; orders that it finds equal go by their age. */
export function applyLens(orders: readonly Order[], sort: LensSort, context: LensContext = {}): Order[] {
  // Sorting keeps the order of equals, so each pass leaves its ties to the passes before it.
  return readings[sort](context, orders).reduce(sortedBy, sortedBy(orders, created));
}
