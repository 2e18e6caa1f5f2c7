/** A text that stays on one line: a date and its time broken across two lines read as two things. */
export const unbroken = (text: string): string => text.replaceAll(' ', '\u00a0');
