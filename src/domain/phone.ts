import { ascii } from './digits';

/** The number in international digits, without a plus sign. */
export function phone(text: string | null | undefined, country: string | null = '963'): string {
  const digits = ascii(text ?? '').replace(/\D/g, '');
  if (digits.startsWith('00')) return digits.slice(2);
  if (digits.startsWith('0') && country) return country.replace(/\D/g, '') + digits.slice(1);
  return digits;
}
