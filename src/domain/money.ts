import { ascii } from './digits';
import type { Numeric } from './records/vocabulary';

const format = new Intl.NumberFormat('en-US', { maximumFractionDigits: 2 });

/** An amount with its currency; an empty currency gives the bare number. */
export function money(value: Numeric | null | undefined, currency: string | null = 'ل.س'): string {
  // A small negative amount must not read as "-0".
  const number = format.format(Number(value || 0)).replace(/^-(?=[0.]*$)/, '');
  return currency ? `${number}\u00a0${currency}` : number;
}

/** What stands for an amount while the captain hides the balances. */
export const hiddenAmount = '••••';

/** How a screen writes its amounts. */
export type AmountFormat = (value: Numeric | null | undefined) => string;

/** Writes amounts, or covers them while the captain hides the balances. */
export const maskedAmount =
  (hidden: boolean, currency?: string | null): AmountFormat =>
  (value) =>
    // Among Arabic words a minus would stand behind its digits without the mark.
    hidden ? hiddenAmount : money(value, currency).replace(/^-/, '\u200e-');

/** Reads a typed amount; null when it is blank, negative or no plain number. */
export function amount(text: string | null | undefined): number | null {
  const typed = ascii(text ?? '')
    .trim()
    .replace(/,/g, '');
  if (!/^\+?(\d+\.?\d*|\.\d+)$/.test(typed)) return null;
  const value = Number(typed);
  return Number.isFinite(value) ? value : null;
}
