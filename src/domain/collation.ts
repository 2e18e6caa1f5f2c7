const { compare } = new Intl.Collator('ar');

/** Compares two texts by the Arabic alphabet. */
export const arabicOrder = (a: string, b: string): number => (a === b ? 0 : compare(a, b));
