import type { Instant } from './records/vocabulary';

const MOST_KNOWN = 10_000;

// Every change derives the lists anew, mostly from the same times; reading those took a third of the work.
const known = new Map<Instant, number>();

/** Epoch milliseconds; NaN when the time is missing or unreadable. */
export function timeValue(time: Instant | null | undefined): number {
  const text = time ?? '';
  const earlier = known.get(text);
  if (earlier !== undefined) return earlier;
  if (known.size >= MOST_KNOWN) known.clear();
  const value = Date.parse(text);
  known.set(text, value);
  return value;
}
