import { useSyncExternalStore } from 'react';
import { createSignal } from './signal';

const changes = createSignal<boolean>();
let standing = 0;

function add(cards: number) {
  standing += cards;
  changes.send(card.isUp());
}

/** Keeps the captain from the screens while they go on behind it: there the phone neither speaks, vibrates nor looks. */
export const card = {
  isUp: () => standing > 0,
  onChange: changes.listen,
  /** What it gives takes the card away again. */
  putUp() {
    add(1);
    return () => add(-1);
  },
};

export const useIsBehindCard = (): boolean => useSyncExternalStore(card.onChange, card.isUp);
