/*
 * Builds the beats for three scenes that the mark plays around its own spot: a full spin, a swing
 * from side to side and a row of jumps. Channels run in parallel, so within a scene their times
 * must add up to the same total: 1140, 1540 and 1220 ms. In the last two, `dir` mirrors the
 * sideways and turning values, while heights and scales stay the same for both directions.
 */
import type { PortalRoom } from '@/kit/mark/scene-room';
import type { Beat, Beats } from './track';

/**
 * The sign of `spin` sets the direction. With 1 the mark winds up to -28 degrees, overshoots to
 * 368 and settles at 360, which looks upright; a fraction would leave it tilted.
 */
export const turn = (_: PortalRoom, spin: number): Beats => {
  // Both scales share these beats, so the mark shrinks evenly, and is smallest at 580 ms, just
  // when `y` peaks.
  const drawnIn: Beat[] = [
    [1, 220],
    [0.94, 360, 'inOut'],
    [1, 360, 'inOut'],
    [null, 200],
  ];
  return {
    rotate: [
      [-28 * spin, 220],
      [368 * spin, 680, 'inOut'],
      [360 * spin, 240, 'settle'],
    ],
    y: [
      [0, 220],
      [-8, 360, 'rise'],
      [0, 360, 'fall'],
      [null, 200],
    ],
    scaleX: drawnIn,
    scaleY: drawnIn,
  };
};

/** From side to side, with a bob on every beat. */
export const sway = ({ dir }: PortalRoom): Beats => ({
  x: [
    [-10 * dir, 300, 'inOut'],
    [10 * dir, 320, 'inOut'],
    [-9 * dir, 320, 'inOut'],
    [8 * dir, 320, 'inOut'],
    [0, 280, 'settle'],
  ],
  rotate: [
    [-9 * dir, 300, 'inOut'],
    [9 * dir, 320, 'inOut'],
    [-8 * dir, 320, 'inOut'],
    [7 * dir, 320, 'inOut'],
    [0, 280, 'settle'],
  ],
  y: [
    [-5, 150, 'rise'],
    [0, 150, 'fall'],
    [-5, 160, 'rise'],
    [0, 160, 'fall'],
    [-5, 160, 'rise'],
    [0, 160, 'fall'],
    [-5, 160, 'rise'],
    [0, 150, 'fall'],
    [-10, 150, 'rise'],
    [0, 140, 'fall'],
  ],
  scaleY: [
    [1.03, 150],
    [0.97, 150],
    [1.03, 160],
    [0.97, 160],
    [1.03, 160],
    [0.97, 160],
    [1.03, 160],
    [0.97, 150],
    [1.05, 150],
    [1, 140, 'settle'],
  ],
  scaleX: [
    [0.98, 150],
    [1.02, 150],
    [0.98, 160],
    [1.02, 160],
    [0.98, 160],
    [1.02, 160],
    [0.98, 160],
    [1.02, 150],
    [0.96, 150],
    [1, 140, 'settle'],
  ],
  wr: [
    [5 * dir, 460, 'inOut'],
    [-5 * dir, 320, 'inOut'],
    [5 * dir, 320, 'inOut'],
    [-3 * dir, 240, 'inOut'],
    [0, 200],
  ],
});

/**
 * Each landing meets the flat scale beat. The word leans against the mark and reaches its first
 * extreme later, at 420 ms instead of 320.
 */
export const bounce = ({ dir }: PortalRoom): Beats => ({
  y: [
    [-12, 170, 'rise'],
    [0, 150, 'fall'],
    [-12, 170, 'rise'],
    [0, 150, 'fall'],
    [-18, 190, 'rise'],
    [0, 170, 'fall'],
    [null, 220],
  ],
  rotate: [
    [7 * dir, 320, 'inOut'],
    [-7 * dir, 320, 'inOut'],
    [0, 360, 'inOut'],
    [null, 220],
  ],
  scaleY: [
    [1.06, 170],
    [0.88, 150, 'fall'],
    [1.06, 170],
    [0.88, 150, 'fall'],
    [1.08, 190],
    [0.86, 170, 'fall'],
    [1, 220, 'settle'],
  ],
  scaleX: [
    [0.96, 170],
    [1.09, 150, 'fall'],
    [0.96, 170],
    [1.09, 150, 'fall'],
    [0.95, 190],
    [1.11, 170, 'fall'],
    [1, 220, 'settle'],
  ],
  wr: [
    [-4 * dir, 420, 'inOut'],
    [4 * dir, 320, 'inOut'],
    [0, 480],
  ],
});
