import { Fragment, type ReactNode, useState } from 'react';

interface Props {
  /** Names the record on show. */
  of: string;
  /** The list's `useSequence`. */
  rows: readonly string[];
  /** Keeps nothing of the record before, except in `useRecyclingState`. */
  children: ReactNode;
}

/**
 * A row that scrolls out of sight hands its views on to the one that comes in: drawing them anew takes far longer.
 * When the list itself has changed it does not, for a finger may rest on the row, and would press the other record.
 */
export function Recycled({ of, rows, children }: Props) {
  const [held, setHeld] = useState({ of, rows, round: 0 });
  if (held.of !== of) setHeld({ of, rows, round: held.rows === rows ? held.round : held.round + 1 });
  return <Fragment key={held.round}>{children}</Fragment>;
}
