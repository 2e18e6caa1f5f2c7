/*
 * Writes the beats of the two hops, the somersault and the roll. Each scene splits its motion over
 * channels that share their instants of take-off and landing, so a duration changed in one channel
 * has to be changed in the others too. The highest and widest values here equal the entries of
 * SCENE_REACH, by which a scene is judged to fit its room; the two have to change together.
 */
import type { PortalRoom } from '@/kit/mark/scene-room';
import type { Beats } from './track';

/** Whatever takes off and lands: a crouch and a landing widen and flatten the mark, a jump stretches it. */

export const singleHop = ({ dir }: PortalRoom): Beats => ({
  y: [
    [2, 140],
    [-44, 270, 'rise'],
    [null, 50],
    [0, 240, 'fall'],
    [null, 100],
    [null, 120],
    [-12, 150, 'rise'],
    [0, 150, 'fall'],
    [0, 160],
  ],
  x: [
    [0, 140],
    [14 * dir, 560, 'linear'],
    [null, 100],
    [null, 120],
    [0, 300, 'linear'],
    [0, 160],
  ],
  scaleY: [
    [0.86, 140],
    [1.1, 110],
    [1, 160],
    [null, 50],
    [1.05, 240, 'fall'],
    [0.84, 100],
    [1.04, 120],
    [1, 150],
    [0.95, 150],
    [1, 160, 'settle'],
  ],
  scaleX: [
    [1.1, 140],
    [0.93, 110],
    [1, 160],
    [null, 50],
    [0.97, 240, 'fall'],
    [1.14, 100],
    [0.97, 120],
    [1, 150],
    [1.05, 150],
    [1, 160, 'settle'],
  ],
  rotate: [
    [-3 * dir, 140],
    [7 * dir, 270],
    [null, 50],
    [-2 * dir, 240, 'inOut'],
    [0, 100],
    [0, 120],
    [-4 * dir, 150],
    [0, 310, 'settle'],
  ],
});

/**
 * The first hop lands at 490 ms, 12 points to the side, and the second, higher one lands back at
 * the start at 1090. The 140 ms between them, where y and x hold, are spent by the scales on a
 * landing and a recovery of 70 ms each.
 */
export const doubleHop = ({ dir }: PortalRoom): Beats => ({
  y: [
    [2, 110],
    [-24, 200, 'rise'],
    [0, 180, 'fall'],
    [null, 140],
    [-34, 240, 'rise'],
    [0, 220, 'fall'],
    [null, 290],
  ],
  x: [
    [0, 110],
    [12 * dir, 380, 'linear'],
    [null, 140],
    [0, 460, 'linear'],
    [null, 290],
  ],
  scaleY: [
    [0.9, 110],
    [1.07, 100],
    [1, 100],
    [1.03, 180, 'fall'],
    [0.86, 70],
    [1, 70],
    [1.08, 120],
    [1, 120],
    [1.04, 220, 'fall'],
    [0.86, 90],
    [1, 200, 'settle'],
  ],
  scaleX: [
    [1.08, 110],
    [0.95, 100],
    [1, 100],
    [0.98, 180, 'fall'],
    [1.12, 70],
    [1, 70],
    [0.94, 120],
    [1, 120],
    [0.97, 220, 'fall'],
    [1.13, 90],
    [1, 200, 'settle'],
  ],
  rotate: [
    [0, 110],
    [5 * dir, 200],
    [0, 180, 'inOut'],
    [null, 140],
    [-6 * dir, 240],
    [0, 220, 'inOut'],
    [null, 290],
  ],
});

/**
 * Takes nothing from the room, because it goes straight up and down; spin alone sets the sense of
 * the turn. The turn ends at 700 ms, just before the landing at 710. The rotation then stays at
 * 360 instead of going to 0, which looks the same but would show as a turn backwards.
 */
export const somersault = (_: PortalRoom, spin: number): Beats => ({
  y: [
    [3, 160],
    [-64, 260, 'rise'],
    [null, 40],
    [0, 250, 'fall'],
    [null, 460],
  ],
  rotate: [
    [-6 * spin, 160],
    [360 * spin, 540, 'inOut'],
    [null, 470],
  ],
  scaleY: [
    [0.84, 160],
    [1.1, 110],
    [1, 150],
    [null, 40],
    [1.05, 250, 'fall'],
    [0.82, 100],
    [1.05, 140],
    [1, 220, 'settle'],
  ],
  scaleX: [
    [1.12, 160],
    [0.93, 110],
    [1, 150],
    [null, 40],
    [0.97, 250, 'fall'],
    [1.15, 100],
    [0.97, 140],
    [1, 220, 'settle'],
  ],
});

/**
 * Equals the side reach of flip.roll in SCENE_REACH, though a room may offer up to 28.
 */
const LONGEST_ROLL = 20;

/**
 * Rolls out and back again. Unlike the somersault it unwinds its turn on the way back, passes
 * upright by 5 degrees and ends at 0.
 */
export const roll = ({ dir, roll: room }: PortalRoom): Beats => {
  // A room of 40 gives 20, one of 8 gives 8, and a negative one gives 0, so that the mark never
  // rolls against dir.
  const forward = dir * Math.min(LONGEST_ROLL, Math.max(0, room));
  // The way out ends at 580 ms, the way back starts at 760 and ends at 1220. Both landings of y
  // and both flattenings of the scales hang on these instants.
  return {
    x: [
      [-3 * dir, 120],
      [forward, 460, 'inOut'],
      [null, 180],
      [0, 460, 'inOut'],
      [0, 140],
    ],
    rotate: [
      [-8 * dir, 120],
      [360 * dir, 460, 'inOut'],
      [null, 180],
      [-5 * dir, 460, 'inOut'],
      [0, 140, 'settle'],
    ],
    y: [
      [3, 120],
      [-26, 230, 'rise'],
      [0, 230, 'fall'],
      [null, 180],
      [-22, 230, 'rise'],
      [0, 230, 'fall'],
      [0, 140],
    ],
    scaleY: [
      [0.88, 120],
      [1.05, 120],
      [1, 340],
      [0.88, 70],
      [1, 110, 'settle'],
      [1.04, 120],
      [1, 340],
      [0.88, 70],
      [1, 70, 'settle'],
    ],
    scaleX: [
      [1.08, 120],
      [0.96, 120],
      [1, 340],
      [1.1, 70],
      [1, 110, 'settle'],
      [0.97, 120],
      [1, 340],
      [1.1, 70],
      [1, 70, 'settle'],
    ],
  };
};
