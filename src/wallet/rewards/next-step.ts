/*
 * Picks the captain's single next step from the stage, the holder and the last refusal; the first
 * check that fits decides.
 */
import type { ClubClaim } from '@/domain/records/wallet';
import type { ClubRefusal } from './club-refusal';

/** The one thing that the captain can do next about an open reward. */
export type NextStep = 'resend' | 'leave' | 'refresh' | 'confirm' | 'review' | null;

interface Situation {
  stage: ClubClaim['stage'];
  mine: boolean;
  refusal: ClubRefusal | null;
  reviewed: boolean;
}

export function nextStepOf({ stage, mine, refusal, reviewed }: Situation): NextStep {
  // Stands before the check of mine, so a failed send can still be repeated.
  if (refusal?.retry === 'resend') return 'resend';
  if (refusal && !mine) return 'leave';
  if (refusal?.retry === 'refresh') return 'refresh';
  if (refusal && !refusal.retry) return 'leave';
  if (refusal && !reviewed) return 'review';
  return mine && stage === 'with_captain' ? 'confirm' : null;
}
