/**
 * Decides how present the mark is: a covering surface, the keyboard, an overlay or a lock hides
 * it, whatever else holds; otherwise interacting makes it quiet.
 */
export interface PortalSituation {
  /** What the mark floats over. */
  surface: string;
  keyboard: boolean;
  overlay: boolean;
  locked: boolean;
  interacting: boolean;
}

export type PortalPresence = 'hidden' | 'quiet' | 'shown';

const COVERED = ['layer', 'plus'];

export function portalVisibility(situation: PortalSituation): PortalPresence {
  const { surface, keyboard, overlay, locked, interacting } = situation;
  if (COVERED.includes(surface) || keyboard || overlay || locked) return 'hidden';
  return interacting ? 'quiet' : 'shown';
}
