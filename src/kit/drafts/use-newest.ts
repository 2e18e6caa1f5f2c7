import { useLayoutEffect, useRef } from 'react';

/** Lets work that began earlier reach the values of the latest drawing. */
export function useNewest<Value>(value: Value) {
  const newest = useRef(value);
  useLayoutEffect(() => {
    newest.current = value;
  });
  return newest;
}
