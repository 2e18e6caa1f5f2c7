/*
 * Writes the beats of the bow, the nod and the walk of the word. A beat is a target, its
 * milliseconds and sometimes an easing; null holds the value before it. Sideways values are
 * multiplied by dir, so a scene is mirrored when the mark faces left. The channels run side by
 * side, so their durations have to add up to matching instants.
 */
import type { PortalRoom } from '@/kit/mark/scene-room';
import type { Beat, Beats } from './track';

/**
 * A small move the other way comes before the bow and another after it. The logo is lowest at 400
 * ms, while wr gets to its end only at 460 and so trails behind.
 */
export const bow = ({ dir }: PortalRoom): Beats => ({
  rotate: [
    [-3 * dir, 140],
    [16 * dir, 260, 'inOut'],
    [null, 200],
    [-4 * dir, 200],
    [0, 260, 'settle'],
  ],
  y: [
    [-2, 140],
    [5, 260, 'inOut'],
    [null, 200],
    [-2, 200],
    [0, 260, 'settle'],
  ],
  scaleY: [
    [1.03, 140],
    [0.92, 260, 'inOut'],
    [null, 200],
    [1.03, 200],
    [1, 260, 'settle'],
  ],
  wr: [
    [-6 * dir, 460],
    [null, 140],
    [3 * dir, 200],
    [0, 260],
  ],
});

/**
 * Two dips, the second weaker. The logo rests from 690 ms on, and the closing null keeps its
 * tracks as long as wr, 840 ms.
 */
export const nod = ({ dir }: PortalRoom): Beats => ({
  rotate: [
    [8 * dir, 150],
    [-1 * dir, 150, 'inOut'],
    [6 * dir, 150],
    [0, 240, 'settle'],
    [null, 150],
  ],
  y: [
    [2, 150],
    [0, 150, 'inOut'],
    [2, 150],
    [0, 240, 'settle'],
    [null, 150],
  ],
  wr: [
    [4 * dir, 250],
    [-2 * dir, 150, 'inOut'],
    [3 * dir, 150],
    [0, 290],
  ],
});

/** The word walks off in three hops; the logo leans after it, reaches out and brings it back. */
export const fetchWalk = ({ dir }: PortalRoom): Beats => {
  // One hop takes 390 ms. Three of them after the first 200 end at 1370, the instant at which arm
  // starts to move.
  const hop: Beat[] = [
    [-18, 150, 'rise'],
    [-4, 150, 'fall'],
    [null, 90],
  ];
  // Must last as long as a hop, and so must each step of wx with its pause, or the tracks drift
  // apart.
  const tilt: Beat[] = [
    [6 * dir, 150],
    [-3 * dir, 150],
    [null, 90],
  ];
  // The arm is out at 1610 and stays so until 2110; wx comes back to 0 between 1710 and 2110,
  // within that hold.
  return {
    wy: [[-6, 200], ...hop, ...hop, ...hop, [null, 340], [0, 400, 'inOut'], [null, 260]],
    wx: [
      [0, 200],
      [13 * dir, 300, 'linear'],
      [null, 90],
      [26 * dir, 300, 'linear'],
      [null, 90],
      [38 * dir, 300],
      [null, 430],
      [0, 400, 'inOut'],
      [null, 260],
    ],
    wr: [[0, 200], ...tilt, ...tilt, ...tilt, [-6 * dir, 340], [-4 * dir, 400], [0, 260]],
    arm: [
      [0, 1370],
      [1, 240],
      [null, 500],
      [0, 200, 'inOut'],
      [null, 60],
    ],
    rotate: [
      [0, 1000],
      [-4 * dir, 200, 'inOut'],
      [10 * dir, 410],
      [-6 * dir, 500, 'inOut'],
      [0, 260],
    ],
    scaleY: [
      [1, 1710],
      [0.95, 200],
      [1.02, 200],
      [1, 260],
    ],
    scaleX: [
      [1, 1710],
      [1.04, 200],
      [0.99, 200],
      [1, 260],
    ],
  };
};
