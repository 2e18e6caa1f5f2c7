import { PLUS_CAP_UNITS, PLUS_INK, PLUS_LETTERS } from './plus-letters';

/** Where a letter's centre stands from the centre of the word, and its turn in degrees. */
export interface LetterPose {
  x: number;
  y: number;
  rotate: number;
}

/**
 * The letters on a straight line, or bent onto the top of a circle as `bend` goes to 1. `cap` is the height of a
 * capital; without a radius the line stays straight.
 */
export function plusLayout(cap: number, bend: number, radius: number): LetterPose[] {
  'worklet';
  return PLUS_LETTERS.map((letter) => {
    const along = ((letter.x - PLUS_INK.width / 2) * cap) / PLUS_CAP_UNITS;
    if (radius <= 0) return { x: along, y: 0, rotate: 0 };
    const angle = along / radius;
    return {
      x: along + (radius * Math.sin(angle) - along) * bend,
      y: radius * (1 - Math.cos(angle)) * bend,
      rotate: ((angle * 180) / Math.PI) * bend,
    };
  });
}
