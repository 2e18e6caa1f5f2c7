/** Where the content rests while the list refreshes. */
export const HELD_AT = 56;

/** From here on a release refreshes. */
export const TRIGGER = 64;

const FARTHEST = 120;
const FOLLOW = 0.35;

/** Whether a finger on a list at its top pulls it, rather than taps, swipes sideways or scrolls. */
export function isPull(right: number, down: number): boolean {
  'worklet';
  return down > 8 && down > 1.4 * Math.abs(right);
}

/** How far the content follows a finger that has moved down so far. */
export function pulledBy(down: number): number {
  'worklet';
  return Math.min(FARTHEST, Math.max(0, down * FOLLOW));
}
