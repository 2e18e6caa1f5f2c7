import { PORTAL_FRAME, type Point } from './placement';

/** The spring by which the word follows the logo. */
export const FOLLOW = {
  stiffness: 320,
  damping: 22,
  /** The word may trail by this much before it is pulled harder. */
  maxLag: 24,
  band: 500,
  /** It never trails by more than this beyond. */
  stretch: 32,
  string: 30,
  /** Degrees. */
  maxTilt: 16,
};

/** The word's centre and its speed in points a second. */
export interface FollowState extends Point {
  vx: number;
  vy: number;
}

/** The longest step that keeps the spring calm, and the longest frame that is caught up with, in seconds. */
const STEP = 0.004;
const FRAME = 0.05;

/** Moves the word on by `dt` seconds, in place: this runs at every frame. */
export function followStep(
  state: FollowState,
  target: Point,
  logo: Point & { vy: number },
  dt: number,
  frame = PORTAL_FRAME,
  spring = FOLLOW,
): FollowState {
  'worklet';
  const total = Math.min(FRAME, Math.max(0, dt));
  const steps = Math.max(1, Math.ceil(total / STEP));
  const h = total / steps;
  const farthest = spring.maxLag + spring.stretch;
  const nearest = frame.logo / 2 + frame.word / 2 + 1;

  for (let step = 0; step < steps; step++) {
    const lagX = target.x - state.x;
    const lagY = target.y - state.y;
    const lag = Math.hypot(lagX, lagY);
    const pull = spring.stiffness + (lag > spring.maxLag ? (spring.band * (lag - spring.maxLag)) / lag : 0);
    state.vx += (pull * lagX - spring.damping * state.vx) * h;
    state.vy += (pull * lagY - spring.damping * state.vy) * h;
    state.x += state.vx * h;
    state.y += state.vy * h;

    const offX = state.x - target.x;
    const offY = state.y - target.y;
    const off = Math.hypot(offX, offY);
    if (off > farthest) {
      const awayX = offX / off;
      const awayY = offY / off;
      state.x = target.x + awayX * farthest;
      state.y = target.y + awayY * farthest;
      const outward = Math.max(0, state.vx * awayX + state.vy * awayY);
      state.vx -= outward * awayX;
      state.vy -= outward * awayY;
    }

    const gapX = state.x - logo.x;
    const gapY = state.y - logo.y;
    const gap = Math.hypot(gapX, gapY);
    if (gap < nearest) {
      const isSame = gap < 1e-6;
      const awayX = isSame ? 0 : gapX / gap;
      const awayY = isSame ? -1 : gapY / gap;
      state.x = logo.x + awayX * nearest;
      state.y = logo.y + awayY * nearest;
      const inward = Math.min(0, state.vx * awayX + (state.vy - logo.vy) * awayY);
      state.vx -= inward * awayX;
      state.vy -= inward * awayY;
    }
  }

  const isThere = Math.abs(state.x - target.x) <= 0.02 && Math.abs(state.y - target.y) <= 0.02;
  if (isThere && Math.abs(state.vx) < 0.5 && Math.abs(state.vy) < 0.5) {
    state.x = target.x;
    state.y = target.y;
    state.vx = 0;
    state.vy = 0;
  }
  return state;
}

/** Where the word's centre sits for a logo tilted by `angle` degrees. */
export function wordAnchor(x: number, y: number, angle: number, frame = PORTAL_FRAME): Point {
  'worklet';
  const radius = frame.logo / 2 + frame.gap + frame.word / 2;
  const radians = (angle * Math.PI) / 180;
  return { x: x + radius * Math.sin(radians), y: y - radius * Math.cos(radians) };
}

/** The tilt in degrees for a horizontal way. */
export function tiltOf(dx: number) {
  'worklet';
  return FOLLOW.maxTilt * Math.tanh(dx / FOLLOW.string);
}
