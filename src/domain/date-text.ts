import { type Moment, wallClock } from './damascus';

const style = { dateStyle: 'short', timeStyle: 'short' } as const;
const format = new Intl.DateTimeFormat('ar-SY-u-nu-latn', style);
const wallFormat = new Intl.DateTimeFormat('ar-SY-u-nu-latn', { ...style, timeZone: 'UTC' });

/** Short date and time in the device's own time zone; empty for a missing or unreadable time. */
export function date(value: string | number | null | undefined): string {
  if (value == null) return '';
  const instant = new Date(value);
  return Number.isNaN(instant.getTime()) ? '' : format.format(instant);
}

/** Short date and time in Damascus; empty for a missing or unreadable time. */
export function damascusDate(value: Moment | null | undefined): string {
  if (value == null) return '';
  const wall = wallClock(value);
  return Number.isNaN(wall.getTime()) ? '' : wallFormat.format(wall);
}
