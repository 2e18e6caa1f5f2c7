import { useRef, useState } from 'react';
import { type DraftChange, type DraftField, draftChanges, undoChange } from '@/domain/draft-changes';
import { attempt } from './attempt';
import { draftErrorMessage } from './draft-problem';
import { useNewest } from './use-newest';

type Update<Draft> = (newest: Draft) => Draft;

const isUpdate = <Draft>(next: Draft | Update<Draft>): next is Update<Draft> => typeof next === 'function';

interface Options<Draft> {
  /** Fails with a `draftProblem` when its message is meant for the captain. */
  save: (draft: Draft) => Promise<unknown>;
  onChange?: (draft: Draft) => void;
  fallbackError?: string;
}

export interface DraftState<Draft> {
  draft: Draft;
  set: (next: Draft | Update<Draft>) => void;
  changes: DraftChange[];
  count: number;
  changed: boolean;
  undo: (key: string) => void;
  discard: () => void;
  /** False when the save failed, or when another one was still running. */
  apply: () => Promise<boolean>;
  busy: boolean;
  error: string;
  clearError: () => void;
}

/** A working copy of a saved record, for one editing screen. */
export function useDraft<Draft extends object>(
  applied: Draft,
  fields: readonly DraftField<Draft>[],
  { save, onChange, fallbackError = 'تعذّر حفظ التغييرات. حاولي مجدداً.' }: Options<Draft>,
): DraftState<Draft> {
  const [draft, setDraft] = useState(applied);
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState('');
  // Ahead of what is drawn, so that two edits in one moment build on each other.
  const newestDraft = useRef(draft);
  const newest = useNewest({ applied, fields, save, onChange });
  const saving = useRef(false);

  function change(next: Draft) {
    newestDraft.current = next;
    setDraft(next);
    setError('');
    newest.current.onChange?.(next);
  }

  async function apply() {
    if (saving.current) return false;
    saving.current = true;
    setBusy(true);
    setError('');
    const outcome = await attempt(() => newest.current.save(newestDraft.current));
    saving.current = false;
    setBusy(false);
    if (!outcome.done) setError(draftErrorMessage(outcome.failure, fallbackError));
    return outcome.done;
  }

  const changes = draftChanges(applied, draft, fields);
  return {
    draft,
    set: (next) => change(isUpdate(next) ? next(newestDraft.current) : next),
    changes,
    count: changes.length,
    changed: changes.length > 0,
    undo: (key) =>
      change(undoChange(newestDraft.current, newest.current.applied, newest.current.fields, key)),
    discard: () => change(newest.current.applied),
    apply,
    busy,
    error,
    clearError: () => setError(''),
  };
}
