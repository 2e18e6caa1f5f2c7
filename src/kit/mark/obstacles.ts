import {
  clampPoint,
  extentsOf,
  markRect,
  PORTAL_FRAME,
  type Point,
  type PortalBounds,
  type ScreenRect,
  type ScreenSize,
} from './placement';

/** Rectangles that only touch don't overlap. */
const overlap = (a: ScreenRect, b: ScreenRect) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** Whether the mark covers none of the obstacles when it stands there. */
export function isFree(point: Point, obstacles: readonly ScreenRect[], frame = PORTAL_FRAME) {
  const mark = markRect(point, frame);
  return !obstacles.some((obstacle) => overlap(mark, obstacle));
}

/** The place nearest to the wanted one where the mark covers no obstacle; the wanted one if there is none. */
export function nearestFree(
  wanted: Point,
  bounds: PortalBounds,
  obstacles: readonly ScreenRect[],
  frame = PORTAL_FRAME,
): Point {
  const start = clampPoint(wanted, bounds);
  if (isFree(start, obstacles, frame)) return start;

  const { left, right, top, bottom } = extentsOf(frame);
  const way = ({ x, y }: Point) => Math.hypot(x - start.x, y - start.y);
  const [nearest] = obstacles
    .flatMap(({ x, y, width, height }) => [
      { x: x - right - 1, y: start.y },
      { x: x + width + left + 1, y: start.y },
      { x: start.x, y: y - bottom - 1 },
      { x: start.x, y: y + height + top + 1 },
    ])
    .map((beside) => clampPoint(beside, bounds))
    .filter((point) => isFree(point, obstacles, frame))
    .sort((a, b) => way(a) - way(b));
  return nearest ?? start;
}

/** What content at the top and at the bottom must leave free, so that the mark covers nothing of it. */
export function portalInset(point: Point, { height }: Pick<ScreenSize, 'height'>, frame = PORTAL_FRAME) {
  const { y: edge, height: mark } = markRect(point, frame);
  const limit = 0.4 * height;
  return {
    top: edge < Math.min(limit, mark) ? Math.ceil(edge + mark + 8) : 0,
    bottom: edge + mark > height - limit ? Math.ceil(height - edge + 8) : 0,
  };
}
