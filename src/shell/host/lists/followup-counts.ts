/*
 * Counts in one pass the orders whose follow-up is due, whose delivery start has passed or whose
 * start is still to come today.
 */
import type { FollowupCounts } from '@/contract/host-lists';
import { damascusDay } from '@/domain/damascus';
import { isDue } from '@/domain/followups/followups';
import type { FollowupMap } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { timeValue } from '@/domain/time-value';

export function countFollowups(
  orders: readonly Order[],
  followups: FollowupMap,
  now: number,
): FollowupCounts {
  const counts = { due: 0, late: 0, today: 0, total: 0 };
  const today = damascusDay(now);
  for (const { id } of orders) {
    const entry = followups[id];
    if (!entry) continue;
    const start = timeValue(entry.postpone?.deliver_from);
    const isDueNow = isDue(entry.call, now) || isDue(entry.postpone, now);
    // A missing or unreadable start must end up neither late nor today; the tests hold it to that.
    const isLate = start <= now;
    const isLaterToday = start > now && damascusDay(start) === today;

    counts.due += Number(isDueNow);
    counts.late += Number(isLate);
    counts.today += Number(isLaterToday);
    // An order that is both due and late adds one here, so total can be less than the sum of the
    // others.
    counts.total += Number(isDueNow || isLate || isLaterToday);
  }
  return counts;
}
