import { ascii } from './digits';

const plainAmount = /^(\d+|\d{1,3}(,\d{3})+)(\.\d{1,2})?$/;

/** Reads a typed amount: any digits, Arabic or Latin separators, groups of three, at most two decimals. */
export function parseAmount(text: string | null | undefined): number | null {
  const typed = ascii(text ?? '')
    .replace(/[\s\u200e\u200f]/g, '')
    .replace(/٬/g, ',')
    .replace(/٫/g, '.');
  if (!plainAmount.test(typed)) return null;
  const value = Number(typed.replace(/,/g, ''));
  return Number.isFinite(value) ? value : null;
}
