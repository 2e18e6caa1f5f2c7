export type Sign = '+' | '−';

export const signOf = (amount: number): Sign => (amount > 0 ? '+' : '−');

/** A change of the balance: the mark keeps the sign before the digits. Amounts below one carry no sign. */
export const signedMoney = (sign: Sign, magnitude: string): string =>
  `\u200e${/^0(?!\d)/.test(magnitude) ? '' : sign}${magnitude}`;
