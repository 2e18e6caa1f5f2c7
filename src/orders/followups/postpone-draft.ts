import { damascus } from '@/domain/damascus';
import { reminderChoices, validatePostpone } from '@/domain/followups/followup-choices';
import type { Followup, FollowupSettings, PostponeReason } from '@/domain/records/followup';

const HOUR = 60 * 60_000;
const QUARTER = 15 * 60_000;

/** What the captain has chosen so far. */
export interface PostponeDraft {
  reason: PostponeReason | null;
  note: string;
  /** The marketer sees this note. */
  shared: string;
  slot: '2h' | 'am' | 'pm' | 'custom' | null;
  start: Date | null;
  /** Of the delivery window, in hours. */
  length: number;
  reminder: 'hour' | 'day' | 'custom';
  /** Counts while the reminder is "custom"; it does not follow the window. */
  customReminder: Date | null;
  confirmed: boolean;
}

const emptyDraft: PostponeDraft = {
  reason: null,
  note: '',
  shared: '',
  slot: null,
  start: null,
  length: 2,
  reminder: 'hour',
  customReminder: null,
  confirmed: false,
};

/** The draft after a change. The customer agreed to one window, not to the one that takes its place. */
export function changeDraft(draft: PostponeDraft, part: Partial<PostponeDraft>): PostponeDraft {
  const next = { ...draft, ...part };
  const isMoved = next.start?.getTime() !== draft.start?.getTime() || next.length !== draft.length;
  return draft.start && isMoved ? { ...next, confirmed: false } : next;
}

const dateOf = (instant: string | null | undefined): Date | null => (instant ? new Date(instant) : null);

export const hoursBetween = (from: Date, to: Date): number =>
  Math.round((to.getTime() - from.getTime()) / HOUR);

export function openingDraft(current: Followup | undefined): PostponeDraft {
  if (!current) return emptyDraft;
  const start = dateOf(current.deliver_from);
  const end = dateOf(current.deliver_to);
  return {
    reason: current.reason ?? null,
    note: current.note ?? '',
    shared: current.shared_note ?? '',
    slot: 'custom',
    start,
    length: start && end ? hoursBetween(start, end) : 2,
    reminder: 'custom',
    customReminder: dateOf(current.due_at),
    confirmed: current.confirmed ?? false,
  };
}

/** Where a window of the captain's own begins at first: a day ahead, at a quarter of an hour. */
export const tomorrowAtThisTime = (now: number): Date =>
  new Date(Math.ceil((now + 24 * HOUR) / QUARTER) * QUARTER);

export const beforeStart = (start: Date): Date => new Date(start.getTime() - 2 * HOUR);

export const endOf = ({ start, length }: PostponeDraft): Date | null =>
  start && new Date(start.getTime() + length * HOUR);

export function reminderOf({ start, reminder, customReminder }: PostponeDraft, now: number): Date | null {
  if (reminder === 'custom') return customReminder;
  const choice = start && reminderChoices(start, now).find(({ key }) => key === reminder);
  return choice?.valid ? choice.at : null;
}

/** What still keeps it from being saved, or empty text. */
export function problemOf(draft: PostponeDraft, now: number): string {
  if (!draft.reason) return 'اختر سبب التأجيل';
  if (draft.reason === 'other' && draft.note.trim() === '') return 'اكتب سبب التأجيل';
  return validatePostpone(draft.start, endOf(draft), reminderOf(draft, now), now);
}

const minuteOf = (time: string): number => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
};

export function isOutsideWork(
  reminder: Date | null,
  { work_start: start, work_end: end }: Pick<FollowupSettings, 'work_start' | 'work_end'>,
): boolean {
  if (!reminder || !start || !end) return false;
  const { h, min } = damascus(reminder);
  const minute = h * 60 + min;
  return minute < minuteOf(start) || minute > minuteOf(end);
}
