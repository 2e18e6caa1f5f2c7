/** Points on the screen, downward; a point of the mark is the centre of its logo. */
export interface Point {
  x: number;
  y: number;
}

export interface ScreenSize {
  width: number;
  height: number;
}

export interface ScreenRect extends Point, ScreenSize {}

export interface PortalFrame {
  /** The diameter of the round logo. */
  logo: number;
  /** The height of the word above it. */
  word: number;
  gap: number;
  wordWidth: number;
  /** What stays free along the screen's edges. */
  margin: number;
}

export const PORTAL_FRAME: PortalFrame = { logo: 44, word: 12, gap: 6, wordWidth: 42, margin: 16 };

/** How far the mark reaches from its centre. */
export interface PortalExtents {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

export function extentsOf(frame = PORTAL_FRAME): PortalExtents {
  const side = Math.max(frame.logo, frame.wordWidth) / 2;
  return {
    left: side,
    right: side,
    top: frame.logo / 2 + frame.gap + frame.word,
    bottom: frame.logo / 2 + 4,
  };
}

/** What the mark covers. */
export function markRect({ x, y }: Point, frame = PORTAL_FRAME): ScreenRect {
  const { left, right, top, bottom } = extentsOf(frame);
  return { x: x - left, y: y - top, width: left + right, height: top + bottom };
}

/** Where the mark's centre may be. */
export interface PortalBounds {
  minX: number;
  maxX: number;
  minY: number;
  maxY: number;
}

export function boundsOf({ width, height }: ScreenSize, frame = PORTAL_FRAME): PortalBounds {
  const { left, right, top, bottom } = extentsOf(frame);
  const minX = frame.margin + left;
  const minY = frame.margin + top;
  return {
    minX,
    maxX: Math.max(minX, width - frame.margin - right),
    minY,
    maxY: Math.max(minY, height - frame.margin - bottom),
  };
}

export function clampPoint({ x, y }: Point, { minX, maxX, minY, maxY }: PortalBounds): Point {
  'worklet';
  return { x: Math.min(maxX, Math.max(minX, x)), y: Math.min(maxY, Math.max(minY, y)) };
}
