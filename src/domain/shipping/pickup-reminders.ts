import type { Day, Id } from '@/domain/records/vocabulary';

// The customers reminded on one day are kept as text: the day, a colon and the ids of their orders.

const MOST_REMINDED = 300;

const remindedPattern = /^\d{4}-\d{2}-\d{2}:[A-Za-z0-9_-]{1,60}(,[A-Za-z0-9_-]{1,60}){0,299}$/;

/** The ids of the orders whose customer was reminded on the day. */
export function remindedToday(text: string | null | undefined, day: Day): Set<Id> {
  const start = `${day}:`;
  return new Set(text?.startsWith(start) ? text.slice(start.length).split(',').filter(Boolean) : []);
}

export function markReminded(text: string | null | undefined, day: Day, id: Id): string {
  const ids = remindedToday(text, day);
  ids.delete(id);
  ids.add(id);
  return `${day}:${[...ids].slice(-MOST_REMINDED).join(',')}`;
}

export const normalizeReminded = (value: unknown): string =>
  typeof value === 'string' && remindedPattern.test(value) ? value : '';
