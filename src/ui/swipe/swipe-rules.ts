/** From this part of the way on, a release confirms. */
export const COMMIT_LINE = 0.82;

/** Whether a release confirms: far enough, or half-way and fast. The velocity counts toward the end. */
export function swipeCommits(x: number, max: number, velocity: number): boolean {
  'worklet';
  return max > 0 && (x >= COMMIT_LINE * max || (x >= 0.45 * max && velocity > 700));
}

/** Beyond both ends the thumb follows the finger like a rubber band. */
export function band(x: number, max: number): number {
  'worklet';
  if (x < 0) return x / 3;
  return x > max ? max + (x - max) / 3 : x;
}
