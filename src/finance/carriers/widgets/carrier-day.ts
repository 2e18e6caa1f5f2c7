const format = new Intl.DateTimeFormat('ar-SY-u-nu-latn', {
  day: 'numeric',
  month: 'short',
  year: 'numeric',
});

/** The day of a day or a time; empty for a missing or unreadable one. */
export function carrierDay(value: string | null | undefined): string {
  if (!value) return '';
  // The middle of a bare day is the same day in every zone near Damascus.
  const time = new Date(value.length === 10 ? `${value}T12:00:00Z` : value);
  // "21 كانون الأول" stays on one line.
  return Number.isNaN(time.getTime()) ? '' : format.format(time).replace(/ (?!\d+$)/g, '\u00a0');
}
