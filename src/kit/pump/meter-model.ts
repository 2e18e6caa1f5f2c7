export type MeterMark = number | { amount: number; label?: string };

interface MeterInput {
  available: number;
  /** Anything but a number above 0 is no request. */
  requested?: number;
  /** Amounts to compare with. */
  marks?: readonly MeterMark[];
}

export interface TickMark {
  /** The share of the gauge at which the request equals the mark. */
  at: number;
  label?: string;
}

const cents = (amount: unknown) =>
  typeof amount === 'number' && Number.isFinite(amount) ? Math.max(0, Math.round(100 * amount)) : 0;

/** What a request leaves of the available amount, counted in whole cents. */
export function pumpMeterModel({ available, requested, marks = [] }: MeterInput) {
  const all = cents(available);
  const taken = cents(requested);
  const left = Math.max(0, all - taken);
  const tickMarks = all > 0 ? tickMarksOf(marks, all) : [];
  return {
    remaining: left / 100,
    requested: taken / 100,
    ratio: all > 0 ? left / all : 0,
    over: Math.max(0, taken - all) / 100,
    isOver: taken > all,
    ticks: tickMarks.map(({ at }) => at),
    tickMarks,
  };
}

/** One tick for each place strictly within the gauge, the smallest amount first. */
function tickMarksOf(marks: readonly MeterMark[], available: number): TickMark[] {
  const labels = new Map<number, string | undefined>();
  for (const mark of marks) {
    const { amount, label } = typeof mark === 'number' ? { amount: mark, label: undefined } : mark;
    const at = 1 - cents(amount) / available;
    if (at > 0 && at < 1 && !labels.has(at)) labels.set(at, label);
  }
  return [...labels].sort(([a], [b]) => b - a).map(([at, label]) => ({ at, label }));
}

/** Whether a request has just gone over what is available, or come back. */
export function meterCrossing(wasOver: boolean, isOver: boolean) {
  if (wasOver === isOver) return undefined;
  return isOver ? 'over' : 'back';
}
