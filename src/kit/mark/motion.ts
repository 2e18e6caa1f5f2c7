/** Milliseconds, but for `slop` (points) and `liftScale`. Ranges are drawn from by chance. */
export const PORTAL_MOTION = {
  press: 110,
  longPress: 350,
  /** How far a finger may stray before its press is dropped. */
  slop: 10,
  lift: 140,
  liftScale: 1.04,
  settleMin: 250,
  settleMax: 450,
  open: 420,
  close: 360,
  reducedFade: 160,
  stagger: 50,
  quietAfter: 2500,
  firstScene: [2500, 4500],
  /** Between two scenes, by personality. */
  gap: { lively: [8000, 16000], calm: [14000, 24000] },
} as const;

/** The time in which the mark settles over a distance. */
export function settleMs(distance: number) {
  const { settleMin, settleMax } = PORTAL_MOTION;
  return Math.round(Math.min(settleMax, settleMin + Math.abs(distance) / 12));
}
