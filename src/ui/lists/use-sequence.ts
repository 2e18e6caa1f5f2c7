import { useState } from 'react';

/** The keys of a list's rows: the same array until a row comes, goes or changes its place. */
export function useSequence<Row>(rows: readonly Row[], keyOf: (row: Row) => string): readonly string[] {
  const keys = rows.map(keyOf);
  const [kept, setKept] = useState(keys);
  if (keys.length === kept.length && keys.every((key, place) => key === kept[place])) return kept;
  setKept(keys);
  return keys;
}
