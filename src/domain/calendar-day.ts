/** Whether the text is a day that exists, written as YYYY-MM-DD in ASCII digits. */
export function isCalendarDay(text: string): boolean {
  if (!/^\d{4}-\d{2}-\d{2}$/.test(text)) return false;
  const time = Date.parse(`${text}T00:00:00Z`);
  // Some engines refuse the 30th of February, others read it as a day in March.
  return !Number.isNaN(time) && new Date(time).toISOString().startsWith(text);
}
