/** One row that the captain can move. */
export interface ArrangeItem {
  id: string;
  title: string;
  subtitle?: string;
  badge?: string;
}

export const ROW = 64;
/** From the top of one row to the top of the next. */
export const STEP = 72;

/** The ids after the item at `from` has moved to `to`. */
export function movedIds(items: readonly ArrangeItem[], from: number, to: number): string[] {
  const ids = items.map(({ id }) => id);
  ids.splice(to, 0, ...ids.splice(from, 1));
  return ids;
}
