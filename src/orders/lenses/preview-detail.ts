/*
 * Gives the short text beside an order in the sort preview, showing the value that the chosen sort
 * goes by. `previewDetail` looks the sort up in a table of small functions and runs the one it
 * finds.
 */
import type { LensContext } from '@/domain/lenses/apply-lens';
import type { LensSort } from '@/domain/lenses/lenses';
import { planTime } from '@/domain/lenses/plan-badge';
import type { Order } from '@/domain/records/order';

const digits = new Intl.NumberFormat('en-US');

const timeOf = (time: string | null | undefined) => (time ? planTime(time) : '');

type Detail = (order: Order, context: LensContext) => string;

/**
 * A sort without an entry falls back to the order number. An empty text from an entry stays empty,
 * because `??` replaces only null and undefined.
 */
const details: Partial<Record<LensSort, Detail>> = {
  // Needs `||`, since `timeOf` gives an empty string for a missing time.
  plan: ({ captain_eta: eta }) => timeOf(eta) || 'بلا وقت',
  note: ({ captain_note: note }) => note || 'بلا ملاحظة',
  amount: ({ total }) => digits.format(Number(total)),
  // A missing quantity counts as 0, so 2, null and 3 give 5.
  pieces: ({ order_items: items }) => `${items.reduce((sum, { qty }) => sum + Number(qty ?? 0), 0)} قطعة`,
  route: ({ area_id: area }, { routeAreas }) => (routeAreas?.has(area ?? '') ? 'على مسارك' : ''),
  nextCall: ({ id }, { followups }) => timeOf(followups?.[id]?.call?.due_at),
  overdue: ({ id }, { followups }) => timeOf(followups?.[id]?.call?.due_at),
  soonest: ({ id }, { followups }) => timeOf(followups?.[id]?.postpone?.deliver_from),
};

/** What a sort goes by, for one order. */
export const previewDetail = (sort: LensSort, order: Order, context: LensContext): string =>
  details[sort]?.(order, context) ?? `#${order.order_no}`;
