/*
 * Filters captains by a fragment of their name or phone number; a blank search keeps them all.
 */
import { ascii } from '@/domain/digits';
import type { HandoffCandidate } from '@/domain/records/order';

export function findCaptains(captains: readonly HandoffCandidate[], search: string): HandoffCandidate[] {
  // The phone goes through ascii as well, so both sides of that comparison have the same form. A
  // missing phone is matched as empty text.
  const query = ascii(search.trim()).toLowerCase();
  return captains.filter(
    ({ name, phone }) => name.toLowerCase().includes(query) || ascii(phone ?? '').includes(query),
  );
}
