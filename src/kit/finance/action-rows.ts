/** Of the round buttons. */
export const DIAMETER = 56;
export const GAP = 4;
export const IN_SHORT_ROW = 3;

/** All in one row where the circles fit beside each other, else in rows of three. */
export function actionRows<Item>(items: readonly Item[], width: number): Item[][] {
  const share = (width - GAP * (items.length - 1)) / items.length;
  const perRow = width > 0 && share < DIAMETER + GAP ? IN_SHORT_ROW : items.length;
  const rows: Item[][] = [];
  for (let start = 0; start < items.length; start += perRow) rows.push(items.slice(start, start + perRow));
  return rows;
}
