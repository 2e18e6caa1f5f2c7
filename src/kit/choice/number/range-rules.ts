export interface SliderRange {
  min: number;
  max: number;
  /** The grid of allowed values, counted from `min`. */
  step: number;
}

/** Never 0, so that a range without any room has a place for its one value. */
const spanOf = ({ min, max, step }: SliderRange) => Math.max(max - min, step);

/** The allowed value nearest to any. */
export function snap(value: number, { min, max, step }: SliderRange) {
  const nearest = min + Math.round((value - min) / step) * step;
  return Math.min(max, Math.max(min, nearest));
}

/** How far along the range a value lies, from 0 to 1. */
export const ratioOf = (value: number, range: SliderRange) =>
  Math.min(1, Math.max(0, (value - range.min) / spanOf(range)));

/** The value at a share of the track from its left end: it grows from right to left. */
export const valueAt = (share: number, range: SliderRange) =>
  snap(range.min + (1 - Math.min(1, Math.max(0, share))) * spanOf(range), range);

/** The value to which a drag leads from where it began; `share` counts to the right. */
export const draggedBy = (share: number, start: number, range: SliderRange) =>
  snap(start - share * spanOf(range), range);
