/*
 * Checks that `mergedChanges` joins the unseen revisions into one entry per field, and that
 * `valueText` writes empty values, amounts and product lists.
 */
import type { OrderRevision, RevisionChange } from '@/domain/records/followup';
import { mergedChanges, valueText } from './merged-changes';

const revision = (number: number, ...changes: RevisionChange[]): OrderRevision => ({
  revision: number,
  actor_kind: 'admin',
  actor_name: 'ليلى',
  at: '2026-12-22T08:00:00Z',
  reason: '',
  changes,
});

test('a field that changed twice shows once, from first to last', () => {
  const revisions = [
    revision(4, { field: 'total', before: 25, after: 30 }),
    revision(
      3,
      { field: 'address', before: null, after: 'المزة' },
      { field: 'total', before: 20, after: 25 },
    ),
    revision(2, { field: 'total', before: 1, after: 20 }),
  ];
  // Revision 2 is already seen, so its 1 → 20 doesn't count: the total starts at 20 from revision
  // 3 and ends at 30 from revision 4.
  expect(mergedChanges({ revision: 4, seen: 2, revisions })).toEqual([
    { field: 'address', before: null, after: 'المزة' },
    { field: 'total', before: 20, after: 30 },
  ]);
  expect(mergedChanges({ revision: 4, seen: 4, revisions })).toEqual([]);
});

// Zero is an amount, not an empty value.
test.each([
  [null, '—'],
  ['', '—'],
  [[], '—'],
  [0, '0\u00a0ل.س'],
  [
    [
      { qty: 2, name: 'زيت' },
      { qty: 1, name: '' },
    ],
    '2× زيت، 1× منتج',
  ],
])('writes %j', (value, text) => {
  expect(valueText(value, 'ل.س')).toBe(text);
});
