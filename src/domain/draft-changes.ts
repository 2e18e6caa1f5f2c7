/** One field that an editor compares between the saved record and the draft. */
export interface DraftField<Draft extends object> {
  /** The property compared, unless `get` reads another value. */
  key: string;
  label: string;
  /** How the field's value reads to the captain. */
  show: (record: Draft) => string;
  get?: (record: Draft) => unknown;
  /** "set" ignores the order of a list. */
  compare?: 'set' | ((a: unknown, b: unknown) => boolean);
  undo?: (draft: Draft, saved: Draft) => Draft;
}

/** One row of a change review. */
export interface DraftChange {
  key: string;
  label: string;
  before: string;
  after: string;
}

const property = (record: object, key: string): unknown =>
  Object.hasOwn(record, key) ? Reflect.get(record, key) : undefined;

/** Deep equality of plain data; an absent property equals one that holds undefined. */
export function sameValue(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) return false;
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((element, index) => sameValue(element, b[index]));
  }
  if (Array.isArray(a) || Array.isArray(b)) return false;
  return [...Object.keys(a), ...Object.keys(b)].every((key) => sameValue(property(a, key), property(b, key)));
}

/** Equality of two lists in any order; repeats count. */
export function sameSet(a: unknown, b: unknown): boolean {
  if (!Array.isArray(a) || !Array.isArray(b)) return sameValue(a, b);
  const pool = [...b];
  const found = a.every((element) => {
    const index = pool.findIndex((candidate) => sameValue(element, candidate));
    if (index >= 0) pool.splice(index, 1);
    return index >= 0;
  });
  return found && pool.length === 0;
}

export function fieldChanged<Draft extends object>(field: DraftField<Draft>, a: Draft, b: Draft): boolean {
  const read = field.get ?? ((record: Draft) => property(record, field.key));
  const equal = field.compare === 'set' ? sameSet : (field.compare ?? sameValue);
  return !equal(read(a), read(b));
}

export const draftChanges = <Draft extends object>(
  saved: Draft,
  draft: Draft,
  fields: readonly DraftField<Draft>[],
): DraftChange[] =>
  fields
    .filter((field) => fieldChanged(field, saved, draft))
    .map(({ key, label, show }) => ({ key, label, before: show(saved), after: show(draft) }));

/** The draft with one field put back to its saved value. */
export function undoChange<Draft extends object>(
  draft: Draft,
  saved: Draft,
  fields: readonly DraftField<Draft>[],
  key: string,
): Draft {
  const field = fields.find((candidate) => candidate.key === key);
  if (!field) return draft;
  return field.undo ? field.undo(draft, saved) : { ...draft, [key]: property(saved, key) };
}

/** The number of changes as an Arabic counted phrase. */
export function changesCount(count: number): string {
  if (count === 1) return 'تغيير واحد';
  if (count === 2) return 'تغييران';
  return count >= 3 && count <= 10 ? `${count} تغييرات` : `${count} تغييراً`;
}
