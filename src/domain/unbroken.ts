/** A text that stays on one line: a date and its time, or half of a reference, read as two things on two lines. */
export const unbroken = (text: string): string => text.replaceAll(' ', '\u00a0').replaceAll('-', '-\ufeff');
