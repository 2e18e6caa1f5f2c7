/*
 * Builds the beats for two trips of the mark to the tour's offset and back, one in a single arc
 * and one in two hops each way. `way` gives both the offset and a facing sign, which they spread
 * over parallel channels. Channels are timed separately, so their totals must match: 1680 ms for
 * the arc, 1600 ms for the steps.
 */
import type { PortalRoom } from '@/kit/mark/scene-room';
import type { Beat, Beats } from './track';

/** Without a tour the mark hops in place. */
const way = ({ tour, dir }: PortalRoom) => {
  // A purely vertical tour has a `dx` of 0, whose sign is falsy, so `dir` decides the facing.
  const { dx, dy } = tour ?? { dx: 0, dy: 0 };
  return { dx, dy, facing: Math.sign(dx) || dir };
};

export const arcTour = (room: PortalRoom): Beats => {
  const { dx, dy, facing } = way(room);
  const outAndBack = (to: number): Beat[] => [
    [0, 120],
    [to, 520, 'inOut'],
    [null, 320],
    [0, 560, 'inOut'],
    [0, 160],
  ];
  // The ground slides straight while `y` arcs. The way back peaks 16 above the higher end: a `dy`
  // of 30 gives -16, one of -40 gives -56.
  return {
    x: outAndBack(dx),
    gy: outAndBack(dy),
    y: [
      [2, 120],
      [dy - 20, 260, 'rise'],
      [dy, 260, 'fall'],
      [null, 320],
      [Math.min(dy, 0) - 16, 280, 'rise'],
      [0, 280, 'fall'],
      [0, 160],
    ],
    rotate: [
      [-4 * facing, 120],
      [8 * facing, 260],
      [0, 260, 'inOut'],
      [-6 * facing, 160, 'inOut'],
      [4 * facing, 160, 'inOut'],
      [-8 * facing, 280],
      [0, 280, 'inOut'],
      [0, 160],
    ],
    scaleY: [
      [0.92, 120],
      [1.05, 200],
      [1, 60],
      [1.02, 200, 'fall'],
      [0.9, 60],
      [1, 320, 'settle'],
      [1.04, 220],
      [1, 60],
      [1.02, 220, 'fall'],
      [0.9, 60],
      [1, 160, 'settle'],
    ],
    scaleX: [
      [1.06, 120],
      [0.96, 200],
      [1, 60],
      [0.99, 200, 'fall'],
      [1.1, 60],
      [1, 320, 'settle'],
      [0.97, 220],
      [1, 60],
      [0.99, 220, 'fall'],
      [1.1, 60],
      [1, 160, 'settle'],
    ],
  };
};

export const steppedTour = (room: PortalRoom): Beats => {
  const { dx, dy, facing } = way(room);
  const inSteps = (to: number): Beat[] => [
    [to / 2, 280, 'linear'],
    [to, 280, 'linear'],
    [null, 300],
    [to / 2, 280, 'linear'],
    [0, 280, 'linear'],
    [null, 180],
  ];
  // Lasts 280 ms, like one step of `inSteps`; for a `dy` of 40 the first hop goes over 6 to 20.
  const hopTo = (height: number): Beat[] => [
    [height - 14, 140, 'rise'],
    [height, 140, 'fall'],
  ];
  const squash = (stretched: number, flat: number): Beat[] => {
    const step: Beat[] = [
      [stretched, 140],
      [flat, 140, 'fall'],
    ];
    return [...step, ...step, [1, 150, 'settle'], [null, 150], ...step, ...step, [1, 180, 'settle']];
  };
  return {
    x: inSteps(dx),
    gy: inSteps(dy),
    y: [...hopTo(dy / 2), ...hopTo(dy), [null, 300], ...hopTo(dy / 2), ...hopTo(0), [null, 180]],
    rotate: [
      [5 * facing, 280],
      [null, 280],
      [-6 * facing, 150, 'inOut'],
      [4 * facing, 150, 'inOut'],
      [-5 * facing, 280],
      [null, 280],
      [0, 180, 'settle'],
    ],
    scaleY: squash(1.04, 0.9),
    scaleX: squash(0.97, 1.08),
  };
};
