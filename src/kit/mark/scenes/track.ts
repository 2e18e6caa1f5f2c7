/** What a scene moves, each at its value when no scene plays. */
export const REST = {
  /** The mark's way from its spot, to the right and downward. */
  x: 0,
  y: 0,
  /** Degrees, clockwise. */
  rotate: 0,
  scaleX: 1,
  scaleY: 1,
  /** The word's own turn. */
  wr: 0,
  /** The ground under the mark; it moves on tours only. */
  gy: 0,
  /** The word's way from its place above the logo. */
  wx: 0,
  wy: 0,
  /** How far the logo reaches out, from 0 to 1. */
  arm: 0,
};

export type SceneChannel = keyof typeof REST;

export type SceneEase = 'out' | 'rise' | 'fall' | 'inOut' | 'settle' | 'linear';

export interface SceneKeyframe {
  to: number;
  ms: number;
  ease: SceneEase;
}

/** A value, the time to reach it and a curve; null holds the value before. */
export type Beat = readonly [to: number | null, ms: number, ease?: SceneEase];

export type Beats = Partial<Record<SceneChannel, readonly Beat[]>>;

export function track(channel: SceneChannel, beats: readonly Beat[]): SceneKeyframe[] {
  let held = REST[channel];
  return beats.map(([to, ms, ease = 'out']) => {
    held = (to ?? held) || 0; // a factor of -1 must leave no negative zero
    return { to: held, ms, ease };
  });
}
