const atLeastZero = (count: number) => Math.max(0, count);

export const totalOf = (counts: readonly number[]) =>
  counts.reduce((sum, count) => sum + atLeastZero(count), 0);

/** How much of a bar is filled up to and with each stage. */
export function stageShares(counts: readonly number[]) {
  const total = totalOf(counts) || 1;
  return counts.map((_, index) => Math.min(1, totalOf(counts.slice(0, index + 1)) / total));
}
