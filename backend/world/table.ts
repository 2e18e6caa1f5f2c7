/*
 * Holds one table's rows in a map and tells the shared journal of each insert, update and removal,
 * together with a step that undoes it. Inserts and updates both pass through `put`. Changes build
 * a new row object, and lists are copied out of the map, so a list taken earlier does not grow
 * with the table.
 */
import type { Journal } from './journal';

/** Rows are never changed in place, so one that was handed out stays as it was. */
export interface Table<Row extends object> {
  all(): Readonly<Row>[];
  get(key: string): Readonly<Row> | undefined;
  where(test: (row: Readonly<Row>) => boolean): Readonly<Row>[];
  find(test: (row: Readonly<Row>) => boolean): Readonly<Row> | undefined;
  insert(row: Row): Readonly<Row>;
  update(key: string, changes: Partial<Row>): Readonly<Row>;
  remove(key: string): void;
  clear(): void;
}

export function createTable<Row extends object>(
  journal: Journal,
  name: string,
  keyOf: (row: Readonly<Row>) => string,
): Table<Row> {
  const rows = new Map<string, Readonly<Row>>();

  // An earlier row under the same key makes this an update, and its undo step brings that row
  // back.
  const put = (row: Readonly<Row>): Readonly<Row> => {
    const key = keyOf(row);
    const before = rows.get(key) ?? null;
    rows.set(key, row);
    journal.record({ table: name, type: before ? 'UPDATE' : 'INSERT', row, before }, () => {
      if (before) rows.set(key, before);
      else rows.delete(key);
    });
    return row;
  };

  return {
    all: () => [...rows.values()],
    get: (key) => rows.get(key),
    where: (test) => [...rows.values()].filter(test),
    find(test) {
      for (const row of rows.values()) if (test(row)) return row;
      return undefined;
    },
    insert(row) {
      if (rows.has(keyOf(row))) throw new Error(`${name} already holds ${keyOf(row)}.`);
      return put(row);
    },
    update(key, changes) {
      const row = rows.get(key);
      if (!row) throw new Error(`${name} holds no ${key}.`);
      // The key is taken from the merged row, so changes must leave the key's fields alone.
      return put({ ...row, ...changes });
    },
    remove(key) {
      const before = rows.get(key);
      if (!before) return;
      rows.delete(key);
      journal.record({ table: name, type: 'DELETE', row: null, before }, () => rows.set(key, before));
    },
    // Nothing reaches the journal here.
    clear: () => rows.clear(),
  };
}
