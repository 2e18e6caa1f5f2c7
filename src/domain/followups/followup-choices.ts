/*
 * Offers ready-made times for calling back, postponing a delivery and being reminded, and
 * validates times chosen by hand. Work hours are handled as minutes of the Damascus day and turned
 * into instants through fromDamascus. The choice builders mark unsuitable entries invalid instead
 * of dropping them, while the validators return the first problem as text. The current time is a
 * parameter throughout, read from the clock only by default.
 */
import { damascus, fromDamascus, type Moment } from '@/domain/damascus';
import type { FollowupSettings } from '@/domain/records/followup';

export interface CallChoice {
  key: '15' | '30';
  label: string;
  at: Date;
}

export interface PostponeChoice {
  key: '2h' | 'am' | 'pm';
  label: string;
  from: Date;
  to: Date;
  valid: boolean;
  /** Shown when the choice is not valid. */
  why?: string;
}

export interface ReminderChoice {
  key: 'hour' | 'day';
  label: string;
  at: Date;
  valid: boolean;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * valueOf gives epoch milliseconds for a number and a Date alike, and the Date passed in is not
 * changed.
 */
const after = (instant: number | Date, ms: number): Date => new Date(instant.valueOf() + ms);

/** Epoch milliseconds; NaN when the time is missing or unreadable. */
const time = (instant: Moment | null | undefined): number =>
  instant == null ? Number.NaN : new Date(instant).getTime();

export const callChoices = (now = Date.now()): CallChoice[] => [
  { key: '15', label: 'بعد 15 دقيقة', at: after(now, 15 * MINUTE) },
  { key: '30', label: 'بعد 30 دقيقة', at: after(now, 30 * MINUTE) },
];

/** "HH:MM" as the minute of the day. */
function minuteOfDay(text: string | null | undefined, fallback: string): number {
  // Only the two-digit shape is tested, so "8:00" takes the fallback. Each hour falls back on its
  // own, and a bad start does not discard a good end.
  const hours = text && /^\d{2}:\d{2}$/.test(text) ? text : fallback;
  // "17:30" becomes 17 * 60 + 30 = 1050.
  return Number(hours.slice(0, 2)) * 60 + Number(hours.slice(3));
}

export function postponeChoices(
  now = Date.now(),
  settings?: Pick<FollowupSettings, 'work_start' | 'work_end'> | null,
): PostponeChoice[] {
  const workStart = minuteOfDay(settings?.work_start, '09:00');
  const workEnd = minuteOfDay(settings?.work_end, '21:00');
  const today = damascus(now);
  // The minute of the day is passed as minutes past hour 0, so 540 has to carry over into 09:00.
  const tomorrowAt = (minute: number) => fromDamascus(today.y, today.m, today.d + 1, 0, minute);

  // Rounds up to a quarter of an hour: 19:50 gives 21:50 and then 22:00, while 12:00 gives exactly
  // 14:00.
  const soon = new Date(Math.ceil((now + 2 * HOUR) / (15 * MINUTE)) * 15 * MINUTE);
  const { h, min } = damascus(soon);
  // Past midnight this starts again from 0, so a time such as 00:30 becomes 30 and fails the test
  // against the start of work.
  const soonMinute = h * 60 + min;
  const morning = tomorrowAt(workStart);
  const four = 16 * 60;

  // The first window must fit in the work hours whole: from 14:00, 840 + 120 = 960 is within 1260.
  // The afternoon window is cut at closing time, so work ending at 17:30 gives 16:00 to 17:30; if
  // work ends by 16:00 the choice is invalid.
  return [
    {
      key: '2h',
      label: 'بعد ساعتين',
      from: soon,
      to: after(soon, 2 * HOUR),
      valid: soonMinute >= workStart && soonMinute + 120 <= workEnd,
      why: 'خارج ساعات العمل',
    },
    { key: 'am', label: 'غداً صباحاً', from: morning, to: after(morning, 3 * HOUR), valid: true },
    {
      key: 'pm',
      label: 'غداً بعد الرابعة',
      from: tomorrowAt(four),
      to: tomorrowAt(Math.min(four + 3 * 60, workEnd)),
      valid: workEnd > four,
    },
  ];
}

export function reminderChoices(from: Moment, now = Date.now()): ReminderChoice[] {
  const before = (ms: number) => {
    const at = after(time(from), -ms);
    // An unreadable start makes this time NaN, and the comparison is then false, so the reminder
    // is invalid without a separate check.
    return { at, valid: at.getTime() > now + MINUTE };
  };
  return [
    { key: 'hour', label: 'قبل الموعد بساعة', ...before(HOUR) },
    { key: 'day', label: 'قبل الموعد بيوم', ...before(DAY) },
  ];
}

/** The first problem of a postponement, or empty text. */
export function validatePostpone(
  from: Moment | null | undefined,
  to: Moment | null | undefined,
  remind: Moment | null | undefined,
  now = Date.now(),
): string {
  const [start, end, reminder] = [time(from), time(to), time(remind)];
  // Must precede the comparisons: each of them is false for NaN, so a missing time would pass as
  // valid.
  if (Number.isNaN(start) || Number.isNaN(end)) return 'اختر موعد التوصيل';
  if (start <= now) return 'موعد التوصيل في الماضي؛ اختر موعداً لاحقاً';
  if (end < start) return 'نهاية الفترة قبل بدايتها';
  if (Number.isNaN(reminder)) return 'اختر موعد التذكير بالتواصل';
  if (reminder <= now) return 'موعد التذكير في الماضي';
  // A reminder at the exact start is accepted.
  if (reminder > start) return 'التذكير يجب أن يسبق بداية فترة التوصيل';
  return '';
}

/** The first problem of a call-back time, or empty text. */
export function validateCall(at: Moment | null | undefined, now = Date.now()): string {
  const call = time(at);
  if (Number.isNaN(call)) return 'اختر الوقت';
  // Half a minute ahead is enough, and exactly 30 days is still allowed.
  if (call < now + MINUTE / 2) return 'اختر وقتاً لاحقاً';
  if (call > now + 30 * DAY) return 'اختر موعداً خلال 30 يوماً';
  return '';
}
