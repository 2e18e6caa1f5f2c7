import { cutText } from '@/domain/cut-text';
import { type Moment, wallClock } from '@/domain/damascus';
import type { Order } from '@/domain/records/order';
import { timeValue } from '@/domain/time-value';

/** The captain's note and planned time of an order. */
export interface PlanBadgeText {
  text: string;
  /** How late the plan is; empty while it is not. */
  late: string;
}

const LONGEST_NOTE = 24;
const MINUTE = 60_000;

const clockFormat = new Intl.DateTimeFormat('ar-SY', {
  hour: 'numeric',
  minute: '2-digit',
  hour12: true,
  timeZone: 'UTC',
});

export const toHindi = (value: string | number): string =>
  String(value).replace(/[0-9]/g, (digit) => String.fromCharCode(digit.charCodeAt(0) + 0x630));

/** A planned time as Damascus clock text; empty when it is unreadable. */
export function planTime(time: Moment): string {
  const wall = wallClock(time);
  return Number.isNaN(wall.getTime()) ? '' : clockFormat.format(wall);
}

function lateText(minutes: number): string {
  if (minutes >= 60) return `متأخر ${toHindi(Math.floor(minutes / 60))} س`;
  return minutes >= 1 ? `متأخر ${toHindi(minutes)} د` : '';
}

export function planBadge(
  order: Pick<Order, 'captain_note' | 'captain_eta'>,
  now = Date.now(),
): PlanBadgeText | null {
  const note = order.captain_note?.trim() ?? '';
  const shortNote = note.length > LONGEST_NOTE ? `${cutText(note, LONGEST_NOTE - 1)}…` : note;
  const time = order.captain_eta ? planTime(order.captain_eta) : '';
  const text = [shortNote, time].filter(Boolean).join(' · ');
  if (!text) return null;
  const minutes = time ? Math.round((now - timeValue(order.captain_eta)) / MINUTE) : 0;
  return { text, late: lateText(minutes) };
}
