import { useEffect, useRef } from 'react';

/** Tells which of several answers may still be shown: the newest one asked for, while the screen stands. */
export function useNewestOnly() {
  const newest = useRef(0);
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );
  /** Begins a turn; the result tells whether no later one has begun since. */
  return () => {
    newest.current += 1;
    const turn = newest.current;
    return () => turn === newest.current;
  };
}
