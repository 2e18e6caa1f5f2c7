import { ascii } from '@/domain/digits';

const LARGEST = 999_999_999_999;

const folded = (typed: string): string => ascii(typed.trim()).replace(/٫/g, '.');

/** Reads a typed amount and writes it with two decimals; throws what the captain has to mend. */
export function peerAmount(typed: string): string {
  const [, whole = '', decimals = ''] = /^(\d{1,10})(?:\.(\d{1,2}))?$/.exec(folded(typed)) ?? [];
  if (whole === '') throw new Error('أدخل مبلغاً موجباً، حتى منزلتين عشريتين، دون فواصل آلاف.');
  const cents = Number(whole) * 100 + Number(decimals.padEnd(2, '0'));
  if (cents < 1 || cents > LARGEST) throw new Error('أدخل مبلغاً بين 0.01 و9,999,999,999.99.');
  return `${Math.floor(cents / 100)}.${String(cents % 100).padStart(2, '0')}`;
}

/** The typed amount as far as it can be read; 0 until then. */
export function peerMoneyPreview(typed: string): number {
  try {
    return Number(peerAmount(typed));
  } catch {
    return 0;
  }
}

/** What really arrived may be nothing. */
export const peerActualAmount = (typed: string): string =>
  /^0+(\.0{1,2})?$/.test(folded(typed)) ? '0.00' : peerAmount(typed);
