/*
 * Exercises the comparison of a draft with its saved record: deep equality, equality in any order,
 * the list of changes, undoing a single one, and the Arabic count phrase. A small settings record
 * supplies a plain field, a nested one and an unordered list, so each way of describing a field is
 * used.
 */
import { changesCount, type DraftField, draftChanges, sameSet, sameValue, undoChange } from './draft-changes';

// An absent property equals undefined but not null. The toString row shows that inherited
// properties are not read, or {} would seem to own the same function. The last two rows follow
// Object.is, which equates NaN with itself and separates 0 from -0.
test.each([
  [{ a: 1 }, { a: 1, b: undefined }, true],
  [{ a: 1 }, { a: 1, b: null }, false],
  [{ a: [1, { b: 2 }] }, { a: [1, { b: 2 }] }, true],
  [{}, [], false],
  [{}, { toString: Object.prototype.toString }, false],
  [1, '1', false],
  [Number.NaN, Number.NaN, true],
  [0, -0, false],
])('%j and %j are the same value: %s', (a, b, same) => {
  // Both directions are checked, since a key may exist on one side only.
  expect([sameValue(a, b), sameValue(b, a)]).toEqual([same, same]);
});

// Each element uses up one match, so [1, 2, 2] and [2, 1, 1] differ despite equal lengths. Values
// that are not lists fall back to plain equality.
test.each([
  [[1, 2, 2], [2, 1, 2], true],
  [[1, 2, 2], [2, 1, 1], false],
  [[1], [1, 1], false],
  [[{ id: 1 }], [{ id: 1 }], true],
  ['a', 'a', true],
])('%j and %j are the same set: %s', (a, b, same) => {
  expect(sameSet(a, b)).toBe(same);
});

interface Settings {
  theme: string;
  hours: { from: number };
  areas: string[];
}

const fields: DraftField<Settings>[] = [
  { key: 'areas', label: 'المناطق', show: ({ areas }) => areas.join(), compare: 'set' },
  { key: 'theme', label: 'المظهر', show: ({ theme }) => theme },
  {
    key: 'from',
    label: 'البداية',
    show: ({ hours }) => String(hours.from),
    // Needed because "from" is not a property of the record itself; a lookup by key would find
    // undefined on both sides and miss the change.
    get: ({ hours }) => hours.from,
    // The default undo would write a top-level "from" property, so the nested object is rebuilt
    // here with its other values kept.
    undo: (draft, saved) => ({ ...draft, hours: { ...draft.hours, from: saved.hours.from } }),
  },
];

test('a draft lists its changes and takes them back one by one', () => {
  const saved = { theme: 'light', hours: { from: 9 }, areas: ['a', 'b'] };
  // The areas are only reordered, so under "set" they must not appear among the changes.
  const draft = { theme: 'dark', hours: { from: 8 }, areas: ['b', 'a'] };
  expect(draftChanges(saved, draft, fields)).toEqual([
    { key: 'theme', label: 'المظهر', before: 'light', after: 'dark' },
    { key: 'from', label: 'البداية', before: '9', after: '8' },
  ]);
  expect(undoChange(draft, saved, fields, 'theme')).toEqual({ ...draft, theme: 'light' });
  expect(undoChange(draft, saved, fields, 'from')).toEqual({ ...draft, hours: { from: 9 } });
  // An unknown key returns the very same object, not a copy.
  expect(undoChange(draft, saved, fields, 'unknown')).toBe(draft);
  // Guards against an undo that changes the draft in place.
  expect(draft.theme).toBe('dark');
});

// One and two have words of their own, 3 to 10 take the plural, and other counts take the singular
// accusative form.
test.each([
  [0, '0 تغييراً'],
  [1, 'تغيير واحد'],
  [2, 'تغييران'],
  [3, '3 تغييرات'],
  [10, '10 تغييرات'],
  [11, '11 تغييراً'],
])('%i changes', (count, phrase) => {
  expect(changesCount(count)).toBe(phrase);
});
