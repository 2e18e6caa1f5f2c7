/*
 * Counts delivered orders by their day in Damascus and lays the counts out over seven days, the
 * oldest first. One pass tallies the orders by day, and a second walks up to now and looks each
 * day up, so a day without deliveries gets 0 and older deliveries drop out.
 */
import { damascusDay, type Moment, wallClock } from '@/domain/damascus';
import type { Order } from '@/domain/records/order';

const DAY = 86_400_000;

const options = { timeZone: 'UTC', day: 'numeric' } as const;
/**
 * Formatting in UTC keeps the device's own zone from shifting what wallClock returns.
 */
const dayNumber = new Intl.DateTimeFormat('ar-SY-u-nu-latn', options);
const dayName = new Intl.DateTimeFormat('ar-SY-u-nu-latn', { ...options, weekday: 'long' });

export interface WeekDay {
  day: string;
  label: string;
  /** The weekday and its number, for a screen reader. */
  name: string;
  isToday: boolean;
  count: number;
}

/** The deliveries of the last seven days in Damascus, today's last. */
export function deliveriesOfWeek(
  orders: readonly Pick<Order, 'status' | 'delivered_at'>[],
  now: number,
): WeekDay[] {
  const counts = new Map<string, number>();
  for (const { status, delivered_at } of orders) {
    if (status !== 'delivered' || !delivered_at) continue;
    // Both passes take their key from damascusDay; any other form here would never be found below.
    const day = damascusDay(delivered_at);
    counts.set(day, (counts.get(day) ?? 0) + 1);
  }
  return [6, 5, 4, 3, 2, 1, 0].map((ago) => {
    const moment: Moment = now - ago * DAY;
    const day = damascusDay(moment);
    const wall = wallClock(moment);
    return {
      day,
      label: ago === 0 ? 'اليوم' : dayNumber.format(wall),
      name: dayName.format(wall),
      isToday: ago === 0,
      count: counts.get(day) ?? 0,
    };
  });
}
