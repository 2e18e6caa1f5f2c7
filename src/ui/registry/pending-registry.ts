/** The sections of the preferences editor. */
export type PrefSectionKey = 'look' | 'nav' | 'cards' | 'orders' | 'delivery' | 'money' | 'shipping';

/** What one editor has unsaved. */
export interface PendingChange {
  count: number;
  /** Why it cannot be applied yet. */
  problem?: string | null;
  section?: PrefSectionKey;
  apply: () => Promise<unknown>;
  discard: () => void;
  /** Makes the editor show its faults. */
  reveal?: () => void;
}

export interface PendingEntry {
  count: number;
  problem: string | null;
  section?: PrefSectionKey;
}

export type PendingHandlers = Pick<PendingChange, 'apply' | 'discard' | 'reveal'>;
export type PendingEntries = ReadonlyMap<string, PendingEntry>;

const isSame = (one: PendingEntry | undefined, other: PendingEntry) =>
  one !== undefined &&
  one.count === other.count &&
  one.problem === other.problem &&
  one.section === other.section;

/** Keeps the editors in the order in which they announced their changes. */
export class PendingEditors {
  private entries: PendingEntries = new Map();
  private readonly handlers = new Map<string, PendingHandlers>();
  private readonly listeners = new Set<() => void>();

  readonly current = (): PendingEntries => this.entries;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  /** Without an entry the editor is taken off the list. */
  readonly set = (key: string, entry?: PendingEntry, handlers?: PendingHandlers) => {
    if (handlers) this.handlers.set(key, handlers);
    if (!entry) this.handlers.delete(key);
    const known = this.entries.get(key);
    if (entry ? isSame(known, entry) : !known) return;

    const next = new Map(this.entries);
    if (entry) next.set(key, entry);
    else next.delete(key);
    this.entries = next;
    for (const listener of this.listeners) listener();
  };

  /** Saves one editor after the other; nothing is saved while one of them has a problem. */
  readonly applyAll = async (entries: PendingEntries) => {
    const faulty = [...entries].filter(([, { problem }]) => problem);
    for (const [key] of faulty) this.handlers.get(key)?.reveal?.();
    const problem = faulty[0]?.[1].problem;
    if (problem) throw new Error(problem);
    // Editors leave the list while it runs: those that were saved, and those that went away with their screen.
    for (const key of [...this.handlers.keys()]) await this.handlers.get(key)?.apply();
  };

  readonly discardAll = () => {
    for (const { discard } of [...this.handlers.values()]) discard();
  };
}
