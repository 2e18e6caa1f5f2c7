/** Keeps a reference or a number in one piece inside Arabic text. */
export const isolated = (text: string | number): string => `\u2068${text}\u2069`;
