import { captainStore } from './captain';

/** What became of a captain's work is told to them, and to no other who signed in on the phone meanwhile. */
export function isStillTheirs(owner: string): boolean {
  const { snapshot } = captainStore.get();
  return !snapshot || snapshot.owner === owner;
}
