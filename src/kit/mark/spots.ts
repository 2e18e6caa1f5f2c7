import type { Point, PortalBounds } from './placement';

/** A place as shares of the bounds, from the top left: it fits a screen of any size. */
export interface PortalSpot {
  fx: number;
  fy: number;
}

/** At the left, at the bottom. */
export const DEFAULT_SPOT: PortalSpot = { fx: 0, fy: 1 };

export const pointOf = ({ fx, fy }: PortalSpot, { minX, maxX, minY, maxY }: PortalBounds): Point => ({
  x: minX + fx * (maxX - minX),
  y: minY + fy * (maxY - minY),
});

const share = (value: number) => Math.min(1, Math.max(0, value));

/** Without any room the mark stands where it does by default. */
export const spotOf = ({ x, y }: Point, { minX, maxX, minY, maxY }: PortalBounds): PortalSpot => ({
  fx: maxX > minX ? share((x - minX) / (maxX - minX)) : DEFAULT_SPOT.fx,
  fy: maxY > minY ? share((y - minY) / (maxY - minY)) : DEFAULT_SPOT.fy,
});

/** A spot as it was stored, or nothing when it can't be one. */
export function readSpot(value: unknown): PortalSpot | undefined {
  if (typeof value !== 'object' || value === null || !('fx' in value) || !('fy' in value)) return undefined;
  const { fx, fy } = value;
  if (typeof fx !== 'number' || typeof fy !== 'number') return undefined;
  return Number.isFinite(fx) && Number.isFinite(fy) ? { fx: share(fx), fy: share(fy) } : undefined;
}

export const spotOnSide = ({ fy }: PortalSpot, side: 'left' | 'right'): PortalSpot => ({
  fx: side === 'left' ? 0 : 1,
  fy,
});
