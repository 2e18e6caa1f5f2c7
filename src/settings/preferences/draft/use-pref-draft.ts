import { useLayoutEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { Preferences } from '@/domain/preferences';
import {
  beginSave,
  changesOf,
  type DraftRecord,
  discard,
  edit,
  endSave,
  failSave,
  follow,
  openDraft,
  undo,
} from './draft-record';

const NOT_SAVED = 'تعذّر حفظ التفضيلات على هذا الهاتف. بقيت تغييراتك هنا؛ حاول مجدداً.';

/**
 * The captain's working copy of the preferences. It lives outside React: a save publishes its record before React
 * would know that it has begun.
 */
export function usePrefDraft(saved: Preferences, save: (record: Preferences) => Promise<unknown>) {
  const [store] = useState(() => createStore<DraftRecord>(() => openDraft(saved)));
  const { draft, isSaving } = follow(useStore(store), saved);
  useLayoutEffect(() => store.setState((record) => follow(record, saved)));

  return {
    draft,
    isSaving,
    changes: changesOf(saved, draft),
    edit: (change: Partial<Preferences>) => store.setState((record) => edit(record, change)),
    undo: (key: string) => store.setState((record) => undo(record, saved, key)),
    discard: () => store.setState((record) => discard(record, saved)),
    /** Fails with the text to show. */
    store: async (sent: Preferences) => {
      store.setState(beginSave);
      try {
        await save(sent);
      } catch {
        store.setState(failSave);
        throw new Error(NOT_SAVED);
      }
      store.setState((record) => endSave(record, sent));
    },
  };
}

export type PrefDraft = ReturnType<typeof usePrefDraft>;
