export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** From the window's edges, and from bubble to anchor. */
const EDGE = 8;
const GAP = 10;
const ARROW = 12;

/** Where a bubble stands that explains the anchor: above it, or below when there is no room. */
export function tipPlace(anchor: Rect, bubble: { width: number; height: number }, windowWidth: number) {
  const isBelow = anchor.y < bubble.height + 24;
  const middle = anchor.x + anchor.width / 2;
  const left = Math.min(Math.max(EDGE, middle - bubble.width / 2), windowWidth - bubble.width - EDGE);
  return {
    isBelow,
    left,
    top: isBelow ? anchor.y + anchor.height + GAP : anchor.y - bubble.height - GAP,
    /** The left edge of the arrow in the bubble: it points at the anchor, but keeps off the corners. */
    arrow: Math.min(Math.max(ARROW, middle - left - ARROW / 2), bubble.width - 2 * ARROW),
  };
}
