const format = new Intl.DateTimeFormat('ar-SY-u-nu-latn', { dateStyle: 'short', timeStyle: 'short' });

/** Short date and time in the device's own time zone; empty for a missing or unreadable time. */
export function date(value: string | number | null | undefined): string {
  if (value == null) return '';
  const instant = new Date(value);
  return Number.isNaN(instant.getTime()) ? '' : format.format(instant);
}
