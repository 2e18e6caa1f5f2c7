import type { Id } from '@/domain/records/vocabulary';
import { captainStore } from './captain';

/** What became of a captain's work is told to them, and to no other who signed in on the phone meanwhile. */
export function isStillTheirs(owner: Id): boolean {
  const { snapshot } = captainStore.get();
  return !snapshot || snapshot.owner === owner;
}

interface Telling {
  snapshot: { owner: Id };
  show: (text: string, isFailure?: boolean) => void;
}

/** A toast for work that can outlast its screen, and its captain's stay. */
export const tellThem =
  ({ snapshot, show }: Telling): Telling['show'] =>
  (text, isFailure) => {
    if (isStillTheirs(snapshot.owner)) show(text, isFailure);
  };
