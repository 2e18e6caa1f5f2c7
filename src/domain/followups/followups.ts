import type { Choices } from '@/domain/choices';
import { damascusDay } from '@/domain/damascus';
import type { Followup, FollowupMap, PostponeReason } from '@/domain/records/followup';
import { timeValue } from '@/domain/time-value';

export type PostponedGroup = 'call_now' | 'today' | 'upcoming' | 'late';

export const postponeReasons: Choices<PostponeReason> = [
  ['customer_request', 'طلب الزبون'],
  ['not_available', 'غير متواجد'],
  ['no_answer', 'لم يرد'],
  ['unreachable', 'تعذّر الوصول'],
  ['other', 'سبب آخر'],
];

export const postponedGroupLabels: Record<PostponedGroup, string> = {
  call_now: 'تحتاج اتصالاً الآن',
  today: 'توصيل اليوم',
  upcoming: 'القادمة',
  late: 'حان موعدها',
};

/** The open follow-ups by order; of two of one kind the later in the list wins. */
export function followupsByOrder(followups: readonly Followup[] = []): FollowupMap {
  const map = new Map<string, FollowupMap[string]>();
  for (const followup of followups) {
    if (followup.status !== 'open') continue;
    map.set(followup.order_id, { ...map.get(followup.order_id), [followup.kind]: followup });
  }
  return Object.fromEntries(map);
}

export const isDue = (followup: Followup | null | undefined, now = Date.now()): boolean =>
  followup?.status === 'open' && timeValue(followup.due_at) <= now;

/** Whether the agreed delivery window of an order still lies ahead. */
export const isPostponedAway = (entry: FollowupMap[string] | null | undefined, now = Date.now()): boolean =>
  timeValue(entry?.postpone?.deliver_from) > now;

function deliveryGroup(postpone: Followup, now: number): PostponedGroup {
  const from = timeValue(postpone.deliver_from);
  if (from <= now) return 'late';
  return damascusDay(from) === damascusDay(now) ? 'today' : 'upcoming';
}

/** Every group of the postponed list in which the order stands. */
export function postponedGroups(postpone: Followup, now = Date.now()): PostponedGroup[] {
  const group = deliveryGroup(postpone, now);
  return isDue(postpone, now) ? ['call_now', group] : [group];
}

/** The orders whose call reminder has come first, the longest waiting at the top. */
export function sortWithDue<Item extends { id: string }>(
  orders: readonly Item[],
  map: FollowupMap,
  now = Date.now(),
): Item[] {
  const call = (order: Item) => map[order.id]?.call;
  const due = orders.filter((order) => isDue(call(order), now));
  const rest = orders.filter((order) => !isDue(call(order), now));
  due.sort((a, b) => timeValue(call(a)?.due_at) - timeValue(call(b)?.due_at));
  return [...due, ...rest];
}
