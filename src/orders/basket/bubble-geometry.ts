/**
 * Works out where the basket bubble may rest and where it lands when let go, as positions of its
 * top left corner. `bandOf` sets the limits, and `restOf` and `landing` both keep to them.
 */
export interface Insets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

/** The band in which the bubble may rest. */
export interface BubbleBand {
  width: number;
  minY: number;
  maxY: number;
  leftX: number;
  rightX: number;
}

export const SIZE = 62;
const MARGIN = 14;
const ABOVE = 150;
const BELOW = 92;

export const withinOne = (value: number): number => Math.max(0, Math.min(1, value));

export function bandOf(window: { width: number; height: number }, insets: Insets): BubbleBand {
  // A low window could put the lower limit above this one: a height of 200 with insets of 30 and
  // 20 gives 26 against 180, so `maxY` becomes 181.
  const minY = insets.top + ABOVE;
  return {
    width: window.width,
    minY,
    maxY: Math.max(minY + 1, window.height - insets.bottom - BELOW - SIZE),
    leftX: MARGIN + insets.left,
    rightX: window.width - SIZE - MARGIN - insets.right,
  };
}

export const restOf = ({ minY, maxY, leftX, rightX }: BubbleBand, side: string, y: number) => ({
  x: side === 'left' ? leftX : rightX,
  top: minY + (maxY - minY) * withinOne(y),
});

/** Where a bubble that is let go comes to rest; runs on the UI thread. */
export function landing(band: BubbleBand, x: number, top: number, velocityX: number, velocityY: number) {
  'worklet';
  // The speed carries the bubble on before its centre is compared with the middle: 120 + 105 + 31
  // = 256 is past 195, so it goes right.
  const isLeft = x + 0.15 * velocityX + SIZE / 2 < band.width / 2;
  return {
    isLeft,
    x: isLeft ? band.leftX : band.rightX,
    top: Math.max(band.minY, Math.min(band.maxY, top + 0.08 * velocityY)),
  };
}
