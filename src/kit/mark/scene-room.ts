import { isFree } from './obstacles';
import { PORTAL_FRAME, type Point, type PortalBounds, type ScreenRect } from './placement';

/** What the surroundings allow a scene. */
export interface PortalRoom {
  /** The way of a little trip, or none. */
  tour?: { dx: number; dy: number };
  /** How far the mark may roll sideways. */
  roll: number;
  /** What is free above it. */
  up: number;
  /** 1 when it faces right, -1 when it faces left. */
  dir: 1 | -1;
}

const NEAREST_TOUR = 32;
const FARTHEST_TOUR = 96;

/** How high a path rises above the straight line to its end. */
const ARC = 20;

/** Looks around the mark; `random` gives numbers from 0 up to but not including 1. */
export function sceneRoom(
  { x, y }: Point,
  { minX, maxX, minY, maxY }: PortalBounds,
  obstacles: readonly ScreenRect[],
  random: () => number,
  frame = PORTAL_FRAME,
): PortalRoom {
  const dir = maxX - x >= x - minX ? 1 : -1;
  const room = dir === 1 ? maxX - x : x - minX;

  const isClear = (dx: number, dy: number) =>
    [0.25, 0.5, 0.75, 1].every((part) => {
      const point = { x: x + dx * part, y: y + dy * part - ARC * Math.sin(Math.PI * part) };
      return (
        point.x >= minX &&
        point.x <= maxX &&
        point.y >= minY - frame.margin && // the arc may rise into the margin
        point.y <= maxY &&
        isFree(point, obstacles, frame)
      );
    });

  const findTour = () => {
    const reach = Math.min(FARTHEST_TOUR, room);
    if (reach < NEAREST_TOUR) return undefined;
    const dx = dir * Math.round(NEAREST_TOUR + random() * (reach - NEAREST_TOUR));
    const dy = 0 - Math.round(Math.min(24, Math.max(0, y - minY)) * random());
    if (isClear(dx, dy)) return { dx, dy };
    return isClear(dir * NEAREST_TOUR, 0) ? { dx: dir * NEAREST_TOUR, dy: 0 } : undefined;
  };

  const roll = Math.min(28, room);
  return {
    tour: findTour(),
    roll: isClear(dir * roll, 0) ? roll : 0,
    up: Math.round(Math.max(0, y - minY + frame.margin)),
    dir,
  };
}
