/** An instant as epoch milliseconds, ISO text or Date. */
export type Moment = number | string | Date;

/** Calendar parts; the month counts from 1, the day of the week from Sunday as 0. */
export interface DamascusParts {
  y: number;
  m: number;
  d: number;
  h: number;
  min: number;
  dow: number;
}

export const weekdays = ['الأحد', 'الاثنين', 'الثلاثاء', 'الأربعاء', 'الخميس', 'الجمعة', 'السبت'] as const;

const HOUR = 60 * 60 * 1000;
/** All year round. Old phones still know a winter time, so their zone data is not asked. */
const AHEAD_OF_UTC = 3 * HOUR;

const twoDigits = (value: number): string => String(value).padStart(2, '0');

const dayText = (date: Date): string =>
  `${date.getUTCFullYear()}-${twoDigits(date.getUTCMonth() + 1)}-${twoDigits(date.getUTCDate())}`;

const epoch = (instant: Moment): number => new Date(instant).getTime();

/** A date whose UTC parts are those of the Damascus wall clock. */
export const wallClock = (instant: Moment): Date => new Date(epoch(instant) + AHEAD_OF_UTC);

export function damascus(instant: Moment): DamascusParts {
  const wall = wallClock(instant);
  return {
    y: wall.getUTCFullYear(),
    m: wall.getUTCMonth() + 1,
    d: wall.getUTCDate(),
    h: wall.getUTCHours(),
    min: wall.getUTCMinutes(),
    dow: wall.getUTCDay(),
  };
}

/** The instant of a Damascus wall time; parts beyond their range roll over. */
export const fromDamascus = (y: number, m: number, d: number, h = 0, min = 0): Date =>
  new Date(Date.UTC(y, m - 1, d, h, min) - AHEAD_OF_UTC);

/** The Damascus calendar day as YYYY-MM-DD. */
export const damascusDay = (instant: Moment = Date.now()): string => dayText(wallClock(instant));

/** The day `n` days after a YYYY-MM-DD day. */
export function shiftDay(day: string, n: number): string {
  const [y = Number.NaN, m = Number.NaN, d = Number.NaN] = day.split('-').map(Number);
  return dayText(new Date(Date.UTC(y, m - 1, d + n)));
}

/** Year/month/day and the time of 24 hours, for documents; empty for a time that can't be read. */
export function timeStamp(instant: Moment | null | undefined): string {
  if (instant == null || Number.isNaN(epoch(instant))) return '';
  const { h, min } = damascus(instant);
  return `${damascusDay(instant).replaceAll('-', '/')} ${twoDigits(h)}:${twoDigits(min)}`;
}

export function clock(instant: Moment): string {
  const { h, min } = damascus(instant);
  return `${h % 12 || 12}:${twoDigits(min)} ${h < 12 ? 'ص' : 'م'}`;
}

function dayWord(instant: Moment, now: number): string {
  const day = damascusDay(instant);
  const today = damascusDay(now);
  if (day === today) return 'اليوم';
  if (day === shiftDay(today, 1)) return 'غداً';
  if (day === shiftDay(today, -1)) return 'أمس';
  const { d, m, dow } = damascus(instant);
  return `${weekdays[dow]} ${d}/${m}`;
}

export const when = (instant: Moment, now = Date.now()): string =>
  `${dayWord(instant, now)}، ${clock(instant)}`;

export function windowLabel(from: Moment, to: Moment | null | undefined, now = Date.now()): string {
  const start = when(from, now);
  return to == null || to === '' || epoch(to) === epoch(from) ? start : `${start}–${clock(to)}`;
}

function duration(minutes: number): string {
  if (minutes < 60) return `${minutes} دقيقة`;
  if (minutes < 24 * 60) return `${Math.round(minutes / 60)} ساعة`;
  return `${Math.round(minutes / (24 * 60))} يوم`;
}

export function relative(instant: Moment, now = Date.now()): string {
  const minutes = Math.round((epoch(instant) - now) / 60_000);
  if (Math.abs(minutes) < 1) return 'الآن';
  return minutes > 0 ? `بعد ${duration(minutes)}` : `متأخر ${duration(-minutes)}`;
}
