export interface Change {
  table: string;
  type: 'INSERT' | 'UPDATE' | 'DELETE';
  row: object | null;
  before: object | null;
}

interface Entry {
  change: Change;
  undo: () => void;
}

/** Every change of every table passes here: this is how work is undone and how changes are announced. */
export interface Journal {
  record(change: Change, undo: () => void): void;
  onChange(listener: (change: Change) => void): () => void;
  /** All changes of the work stand or none does. They are announced once it is done. */
  attempt<Result>(work: () => Result): Result;
}

export function createJournal(): Journal {
  const listeners = new Set<(change: Change) => void>();
  let pending: Entry[] | null = null;

  const announce = (change: Change) => {
    for (const listener of listeners) listener(change);
  };

  return {
    record(change, undo) {
      if (pending) pending.push({ change, undo });
      else announce(change);
    },
    onChange(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    attempt(work) {
      if (pending) return work();
      const entries: Entry[] = [];
      pending = entries;
      try {
        const result = work();
        pending = null;
        for (const { change } of entries) announce(change);
        return result;
      } catch (error) {
        pending = null;
        for (const { undo } of entries.reverse()) undo();
        throw error;
      }
    },
  };
}
