/*
 * Each case builds a few one-letter orders, sorts them with `applyLens` and compares the joined
 * ids with the expected string. The orders go in youngest first, the reverse of the tie rule, so
 * equal orders can only come out oldest first if the function sorts by age itself. Values that are
 * missing or unreadable should end up last in whichever direction the sort runs.
 */
import { testItem, testOrder } from '@/domain/order-fixture';
import type { Followup } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { applyLens, type LensContext } from './apply-lens';
import type { LensSort } from './lenses';

const now = Date.parse('2025-03-02T12:00:00Z');
/**
 * Hours are relative to `now`, so a negative hour lies in the past.
 */
const at = (hour: number) => new Date(now + hour * 3_600_000).toISOString();
const call = (hour: number) => ({ call: followup({ due_at: at(hour) }) });
const postponed = (hour: number) => ({ postpone: followup({ kind: 'postpone', deliver_from: at(hour) }) });

/**
 * The status defaults to open because `isDue` accepts no other. The fixed `order_id` has no effect
 * here: the sorts find a follow-up by its key in the map, not by this field.
 */
function followup(fields: Partial<Followup>): Followup {
  return { id: 'f', order_id: 'o', kind: 'call', status: 'open', version: 1, ...fields };
}

// Each order is younger than the one before it, so "abcd" is the order of their age.
const cases: [LensSort, Record<string, Partial<Order>>, LensContext, string][] = [
  ['oldest', { a: { created_at: '' }, b: {}, c: {} }, {}, 'bca'],
  ['newest', { a: {}, b: { created_at: 'then' }, c: {} }, {}, 'cab'],
  [
    'amount',
    { a: { total: '900' }, b: { total: 'free' }, c: { total: 1000 }, d: { total: 900 } },
    {},
    'cadb',
  ],
  [
    'pieces',
    {
      a: { order_items: [testItem('p', 3)] },
      b: { order_items: [testItem('p', 2), testItem('q', 2)] },
      c: {},
    },
    {},
    'bac',
  ],
  ['route', { a: {}, b: { area_id: 'x' }, c: { area_id: 'y' } }, { routeAreas: new Set(['y']) }, 'cab'],
  [
    'plan',
    { a: {}, b: { captain_eta: at(2) }, c: { captain_eta: at(1) }, d: { captain_eta: 'soon' } },
    {},
    'cbad',
  ],
  [
    'note',
    {
      a: { captain_note: '' },
      b: { captain_note: 'ياسمين' },
      c: { captain_note: 'أحمد' },
      d: { captain_note: 'أحمد', captain_eta: at(1) },
    },
    {},
    'dcba',
  ],
  ['started', { a: {}, b: { status_at: at(2) }, c: { status_at: at(1) } }, {}, 'cba'],
  ['updated', { a: {}, b: { status_at: at(1) }, c: { status_at: at(2) } }, {}, 'cba'],
  [
    'overdue',
    { a: {}, b: {}, c: {}, d: {} },
    { now, followups: { b: call(1), c: call(-1), d: call(-2) } },
    'dcab',
  ],
  ['nextCall', { a: {}, b: {}, c: {} }, { followups: { b: call(2), c: call(1) } }, 'cba'],
  [
    'soonest',
    { a: {}, b: {}, c: {} },
    { followups: { a: call(1), b: postponed(2), c: postponed(1) } },
    'cba',
  ],
  ['manual', { a: {}, b: {}, c: {}, d: {} }, { manual: ['c', 'gone', 'a'] }, 'cabd'],
];

// In the overdue case, for example, d was due two hours ago and c one hour ago, so they lead. The
// call of b is still ahead and counts like none at all, which leaves a and b to their age: "dcab".
test.each(cases)('sorted by %s', (sort, fields, context, sorted) => {
  // The first order is dated 100 hours before `now`, the next 99, and so on. A case's own fields
  // are spread last, so they can replace the date with an unreadable one.
  const youngestFirst = Object.entries(fields)
    .map(([id, own], index) => testOrder({ id, created_at: at(index - 100), ...own }))
    .reverse();
  // The copy is compared after the call to prove that the caller's array is not sorted in place.
  const given = [...youngestFirst];
  const result = applyLens(youngestFirst, sort, context);
  expect(result.map(({ id }) => id).join('')).toBe(sorted);
  expect(youngestFirst).toEqual(given);
});
