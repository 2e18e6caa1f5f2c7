export type FlagStep =
  { kind: 'none' } | { kind: 'cancel' } | { kind: 'wait-show' | 'wait-hide'; ms: number };

/** What to do next about a busy flag that skips short work and, once shown, stays for a minimum time. */
export function flagStep(
  active: boolean,
  shown: boolean,
  shownAt: number,
  now: number,
  delay: number,
  minimum: number,
): FlagStep {
  if (active) return shown ? { kind: 'none' } : { kind: 'wait-show', ms: Math.max(0, delay) };
  return shown ? { kind: 'wait-hide', ms: Math.max(0, minimum - (now - shownAt)) } : { kind: 'cancel' };
}
