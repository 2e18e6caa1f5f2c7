/*
 * Puts missing stock into short Arabic texts: what a hold lacks, the reason on a single line and
 * the expected day.
 */
import { damascus, damascusDay } from '@/domain/damascus';
import type { HoldLine, StockHold } from '@/domain/records/stock';
import type { Instant } from '@/domain/records/vocabulary';
import { timeValue } from '@/domain/time-value';

export const holdTag = 'بحاجة إجراء توفر';

/** The missing products, the first `count` of them by name. */
export function holdSummary(hold: Pick<StockHold, 'lines'>, count = 2): string {
  const named = hold.lines.slice(0, count).map((line) => `${line.name} ×${line.short}`);
  // Five lines with a count of 2 leave 3 others; with two lines or fewer this is zero or negative
  // and the tail is left out.
  const others = hold.lines.length - count;
  return `ينقص ${named.join('، ')}${others > 0 ? ` و${others} غيرها` : ''}`;
}

export const lineReason = ({ state, short, needed }: HoldLine): string =>
  state === 'out'
    ? `نفد من مستودعك · يلزم ${short}`
    : `المتوفر لا يكفي بعد الطلبات الأسبق · ينقص ${short} من ${needed}`;

const DAY = 24 * 60 * 60 * 1000;

/**
 * The Damascus date is parsed back as midnight UTC, so the division gives a whole number and
 * differences count calendar days, not spans of 24 hours.
 */
const dayNumber = (instant: number): number => Date.parse(damascusDay(instant)) / DAY;

/** When missing stock is expected, in Damascus days. */
export function etaLabel(eta: Instant | null | undefined, now = Date.now()): string {
  const time = timeValue(eta);
  if (!eta || Number.isNaN(time)) return 'غير محدد';
  if (time <= now) return 'متوقع الآن';
  const days = dayNumber(time) - dayNumber(now);
  if (days === 0) return 'متوقع اليوم';
  if (days === 1) return 'متوقع غداً';
  if (days === 2) return 'متوقع خلال يومين';
  if (days <= 10) return `متوقع خلال ${days} أيام`;
  const { d, m } = damascus(time);
  return `متوقع ${d}/${m}`;
}
