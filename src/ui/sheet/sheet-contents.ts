import { useEffect, useRef } from 'react';

let changes = 0;

/** What the captain types and chooses in a sheet: an answer to what was sent before must not take it away. */
export function useSheetContents(contents: unknown) {
  const text = JSON.stringify(contents);
  const last = useRef(text);
  useEffect(() => {
    if (text !== last.current) changes += 1;
    last.current = text;
  }, [text]);
}

/** For work that begins now: whether the open sheet still holds what was sent. */
export function contentsCheck(): () => boolean {
  let sent = changes;
  // What the press itself changes in the sheet is a part of it.
  setTimeout(() => {
    sent = changes;
  });
  return () => sent === changes;
}
