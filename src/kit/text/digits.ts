/** A value as plain text, in ASCII digits. */
export const digits = (value: number | string) => String(value);
