/*
 * Covers how follow-ups are indexed by order, judged due, grouped when postponed, and used to sort
 * orders. Records come from one builder with defaults, and the current time is a fixed instant
 * passed to each function that depends on it. The cases sit on the borders: due at this very
 * second, and delivery on either side of midnight in Damascus.
 */
import type { Followup } from '@/domain/records/followup';
import { followupsByOrder, isDue, isPostponedAway, postponedGroups, sortWithDue } from './followups';

/**
 * Noon in Damascus, which is three hours ahead of UTC.
 */
const now = Date.parse('2026-03-07T09:00:00Z');

const followup = (fields: Partial<Followup>): Followup => ({
  id: 'followup',
  order_id: 'order',
  kind: 'call',
  status: 'open',
  version: 1,
  ...fields,
});

// "Later" means later in the list, as these records carry no times. The finished follow-up leaves
// no entry at all for its order.
test('only open follow-ups count, the later of two of a kind', () => {
  const first = followup({ id: 'first' });
  const later = followup({ id: 'later' });
  const postpone = followup({ kind: 'postpone' });
  const finished = followup({ order_id: 'finished', status: 'done' });
  expect(followupsByOrder([first, postpone, later, finished])).toEqual({ order: { call: later, postpone } });
});

// Being due includes the exact moment. A missing or unreadable time is not due, and neither is a
// closed follow-up whose time has passed.
test.each([
  [{ due_at: '2026-03-07T09:00:00Z' }, true],
  [{ due_at: '2026-03-07T09:00:01Z' }, false],
  [{ due_at: '2026-03-07T08:00:00Z', status: 'done' }, false],
  [{ due_at: null }, false],
  [{ due_at: 'soon' }, false],
])('%j is due: %s', (fields, due) => {
  expect(isDue(followup(fields), now)).toBe(due);
});

// The Damascus day ends at 21:00 UTC, so 20:59 is still today and 21:00 is upcoming. With a past
// reminder and a delivery time already reached, the order belongs to two groups and is not away.
// Without any times it is upcoming, yet not away either.
test.each([
  ['2026-03-07T08:00:00Z', '2026-03-07T09:00:00Z', ['call_now', 'late'], false],
  ['2026-03-07T10:00:00Z', '2026-03-07T20:59:00Z', ['today'], true],
  ['2026-03-07T10:00:00Z', '2026-03-07T21:00:00Z', ['upcoming'], true],
  [null, null, ['upcoming'], false],
])('reminded at %s for a delivery at %s', (due_at, deliver_from, groups, away) => {
  const postpone = followup({ kind: 'postpone', due_at, deliver_from });
  expect(postponedGroups(postpone, now)).toEqual(groups);
  expect(isPostponedAway({ postpone }, now)).toBe(away);
});

test('due calls come first, the longest waiting at the top', () => {
  const call = (order_id: string, due_at: string) => followup({ order_id, due_at });
  const map = followupsByOrder([
    call('b', '2026-03-07T08:30:00Z'),
    call('c', '2026-03-07T11:00:00Z'),
    call('d', '2026-03-07T08:00:00Z'),
  ]);
  const orders = ['a', 'b', 'c', 'd'].map((id) => ({ id }));
  // d has waited since 08:00 and b since 08:30, so they lead in that order. a has no follow-up and
  // c is not due yet; both keep their original order behind them.
  expect(sortWithDue(orders, map, now).map(({ id }) => id)).toEqual(['d', 'b', 'a', 'c']);
});
