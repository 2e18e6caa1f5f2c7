import { useRef } from 'react';
import { useStanding } from './use-standing';

/** Tells which of several answers may still be shown: the newest one asked for, while the screen stands. */
export function useNewestOnly() {
  const newest = useRef(0);
  useStanding(() => () => {
    newest.current += 1;
  });
  /** Begins a turn; the result tells whether no later one has begun since. */
  return () => {
    newest.current += 1;
    const turn = newest.current;
    return () => turn === newest.current;
  };
}
