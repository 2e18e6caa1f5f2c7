/** Milliseconds, but for the spring and for `rise`, the points from which the card comes up. */
export const celebrationTiming = {
  scrim: 280,
  cardOpacity: 200,
  spring: { stiffness: 170, damping: 21, mass: 1 },
  rise: 28,
  artAfter: 160,
  ring: 900,
  exit: 200,
  still: 200,
};
