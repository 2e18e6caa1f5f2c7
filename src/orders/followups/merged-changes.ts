/*
 * Folds the unseen revisions of an order into one change per field, and turns a single changed
 * value into display text.
 */
import { money } from '@/domain/money';
import type { OrderRevisions, RevisionChange, RevisionValue } from '@/domain/records/followup';

/** What changed since the captain last looked: each field once, from its oldest value to its newest. */
export function mergedChanges({ revisions, seen }: OrderRevisions): RevisionChange[] {
  const merged = new Map<string, RevisionChange>();
  // Expects the newest revision first. `filter` makes a new array, so reversing in place leaves
  // the caller's list alone.
  const oldestFirst = revisions.filter(({ revision }) => revision > (seen ?? 0)).reverse();
  for (const change of oldestFirst.flatMap(({ changes }) => changes)) {
    merged.set(change.field, {
      ...change,
      before: merged.get(change.field)?.before ?? change.before,
    });
  }
  return [...merged.values()];
}

export function valueText(value: RevisionValue | undefined, currency: string): string {
  // Must come before the `||` fallback, which would turn 0 into a dash.
  if (typeof value === 'number') return money(value, currency);
  if (Array.isArray(value)) {
    return value.map(({ qty, name }) => `${qty}× ${name || 'منتج'}`).join('، ') || '—';
  }
  return value || '—';
}
