import { useState, useSyncExternalStore } from 'react';
import { createLoopPool } from './loop-pool';

/** Endless animations cost a long list dearly: the whole application gets three. */
const pool = createLoopPool(3);

function createSlot() {
  let held = false;
  return {
    /** Claims a slot until the answer is called. */
    hold() {
      held = pool.claim();
      return () => {
        if (held) pool.release();
        held = false;
      };
    },
    isHeld: () => held,
  };
}

const idle = () => () => undefined;

/** Whether this badge may loop. One that finds no free slot stays still until it wants one anew. */
export function useLoopSlot(wanted: boolean): boolean {
  const [slot] = useState(createSlot);
  return useSyncExternalStore(wanted ? slot.hold : idle, slot.isHeld);
}
