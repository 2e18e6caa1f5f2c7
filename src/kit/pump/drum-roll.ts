/** A drum's strip shows 0 to 9 twice and 0 again: room for any roll of less than a turn, up or down. */
export const DRUM_FIGURES = 21;

export const drumStrip = () => Array.from({ length: DRUM_FIGURES }, (_, position) => `${position % 10}`);

export type RollDirection = 1 | -1 | 0;

export function rollDirection(previous: number, next: number): RollDirection {
  if (next > previous) return 1;
  return next < previous ? -1 : 0;
}

/** Brings a distance on the drum into one turn. */
const turn = (distance: number) => ((distance % 10) + 10) % 10;

export interface RollPlan {
  start: number;
  end: number;
  /** How far the drum rolls, in figures. */
  steps: number;
}

/** The way from where a drum stands, also between two figures, to a digit. */
export function drumRoll(position: number, digit: number, direction: number): RollPlan {
  const start = turn(position);
  const steps = turn(direction === 1 ? digit - start : start - digit);
  if (steps < 1e-9 || steps > 10 - 1e-9) return { start, end: start, steps: 0 };
  if (direction === 1) return { start, end: start + steps, steps };
  return { start: start + 10, end: start + 10 - steps, steps };
}

/** Milliseconds. The last digit starts first, and a longer way takes a little longer. */
export const rollTiming = (steps: number, place: number) => ({
  delay: 30 * Math.max(0, place),
  duration: steps > 0 ? Math.min(440, 240 + 20 * steps) : 0,
});

export interface WheelFlight {
  start: number;
  end: number;
  /** When the roll was planned, in epoch milliseconds. */
  t0: number;
  delay: number;
  duration: number;
}

/** Where a rolling drum is drawn at a moment. */
export function flightPosition(
  flight: WheelFlight | undefined,
  now: number,
  curve: (progress: number) => number,
) {
  if (!flight) return undefined;
  const { start, end, t0, delay, duration } = flight;
  const elapsed = now - t0 - delay;
  if (elapsed <= 0) return start;
  return elapsed >= duration ? end : start + (end - start) * curve(elapsed / duration);
}
