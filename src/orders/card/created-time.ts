import { date } from '@/domain/date-text';
import type { Instant } from '@/domain/records/vocabulary';

const clock = new Intl.DateTimeFormat('ar-SY-u-nu-latn', { hour: 'numeric', minute: '2-digit' });

/** The time alone for an order of the device's present day, else date and time. */
export function createdTime(created: Instant, now = Date.now()): string {
  const instant = new Date(created);
  return instant.toDateString() === new Date(now).toDateString() ? clock.format(instant) : date(created);
}
