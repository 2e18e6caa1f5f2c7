/**
 * The thumb rests at 0 and slides to the left, so its offsets are negative. Progress is the share of its way, a
 * release's velocity counts in pixels a millisecond towards the goal.
 */
export const slideRules = {
  /** From this progress on a drag is armed, and a release sends. */
  arm: 0.82,
  /** An armed drag stays armed until it falls below. */
  disarm: 0.78,
  /** From here on a quick release sends too. */
  fling: 0.6,
  flingVelocity: 0.5,
  /** Where the thumb's chevron turns into a paper plane. */
  morph: 0.7,
  /** A drag that passes them can be felt. */
  ticks: [1 / 3, 2 / 3],
  /** How far the thumb follows beyond the goal, and behind the start. */
  stretch: 12,
  startStretch: 4,
  /** Milliseconds in which a second tap sends. */
  tapWindow: 3000,
  /** A touch that moves less is a tap. */
  tapSlop: 8,
};

/** Follows at a third of the finger's speed, and ever slower towards the limit. */
const band = (distance: number, limit: number) => limit * (1 - 1 / (1 + distance / (3 * limit)));

/** Where the thumb is drawn for a finger that has moved it by `dx`. */
export function slideOffset(
  dx: number,
  travel: number,
  stretch = slideRules.stretch,
  startStretch = slideRules.startStretch,
) {
  const goal = -Math.max(0, travel);
  if (dx > 0) return band(dx, startStretch);
  if (dx < goal) return goal - band(goal - dx, stretch);
  return dx || 0; // never a negative zero
}

export const slideProgress = (offset: number, travel: number) =>
  travel > 0 ? Math.min(1, Math.max(0, -offset / travel)) : 0;

export const slidePhase = (progress: number, armed: boolean) =>
  progress >= (armed ? slideRules.disarm : slideRules.arm) ? 'armed' : 'idle';

export function slideRelease({ progress, velocity }: { progress: number; velocity: number }) {
  const { arm, fling, flingVelocity } = slideRules;
  if (velocity <= -flingVelocity) return 'return';
  return progress >= arm || (progress >= fling && velocity >= flingVelocity) ? 'send' : 'return';
}

/** The ticks that a drag has newly passed; `highest` is the next call's `from`, so each plays once. */
export function firedTicks(from: number, to: number, ticks = slideRules.ticks) {
  const play = ticks.filter((tick) => tick > from && tick <= to);
  return { play, highest: play.at(-1) ?? from };
}

/** The ticks between two points of a drag, in the order in which it meets them. */
export function crossedTicks(from: number, to: number, ticks = slideRules.ticks) {
  if (to > from) return ticks.filter((tick) => tick > from && tick <= to);
  return ticks.filter((tick) => tick >= to && tick < from).toReversed();
}

/** What a tap does; `deadline` is the last moment at which it still belongs to a first one. */
export const slideTap = (deadline: number | undefined, now: number) =>
  deadline !== undefined && now <= deadline ? 'send' : 'arm';
