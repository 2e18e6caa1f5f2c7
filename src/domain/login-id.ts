import { addresses } from './addresses';
import { ascii } from './digits';

/** A mobile number in any notation as it was registered: 0 and nine digits. */
function nationalNumber(digits: string): string {
  // Without its leading 0 a number may itself begin with 963.
  if (/^9\d{8}$/.test(digits)) return `0${digits}`;
  return digits.replace(/^(00)?963/, '0');
}

/** The e-mail that a captain signs in with, from a typed e-mail or mobile number. */
export function loginId(text: string): string {
  const typed = ascii(text.trim());
  if (typed.includes('@')) return typed.toLowerCase();
  return `${nationalNumber(typed.replace(/\D/g, ''))}@${addresses.loginDomain}`;
}
