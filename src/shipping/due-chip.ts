import type { Tone } from '@/domain/looks';
import { numberOr } from '@/domain/received-values';
import type { ShippingDueRow } from '@/domain/records/shipping';

function sinceWords(days: number): string {
  if (days === 0) return 'اليوم';
  if (days === 1) return 'منذ يوم';
  return days === 2 ? 'منذ يومين' : `منذ ${days} أيام`;
}

/** How long a parcel has been waiting for its customer, or for its way back. */
export function dueChip(due: ShippingDueRow | null | undefined): { label: string; tone: Tone } | null {
  if (!due) return null;
  const words = sinceWords(Math.max(0, Math.floor(numberOr(due.days, 0))));
  if (due.state === 'return') return { label: `حان موعد استردادها · ${words}`, tone: 'danger' };
  return { label: `حان وقت الاستلام · ${words}`, tone: 'warning' };
}
