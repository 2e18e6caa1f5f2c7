import { useState } from 'react';
import { messageOf } from '@/core/message-of';
import { LONGEST_TEMPLATE, type Preferences } from '@/domain/preferences';
import {
  defaultDisplay,
  displayOf,
  displayToken,
  storedOf,
  templateForStorage,
  unknownPlaceholders,
} from './placeholders';

export type SavePreferences = (change: Partial<Preferences>) => Promise<unknown>;

/** The reminder while it is edited; a text saved from elsewhere takes its place. */
export function useTemplate(stored: string, onSave: SavePreferences) {
  const saved = displayOf(stored);
  const [known, setKnown] = useState(saved);
  const [draft, setDraft] = useState(saved);
  const [selection, setSelection] = useState({ start: saved.length, end: saved.length });
  const [error, setError] = useState('');
  if (saved !== known) {
    setKnown(saved);
    setDraft(saved);
  }

  const store = async (pickupReminderTemplate: string) => {
    setError('');
    try {
      await onSave({ pickupReminderTemplate });
      // Another spelling of the same text stores nothing new, and would stay a change for ever.
      setDraft(displayOf(pickupReminderTemplate));
    } catch (failure) {
      setError(messageOf(failure));
      throw failure;
    }
  };

  return {
    draft,
    error,
    isChanged: draft.trim() !== saved,
    isBlank: draft.trim() === '',
    isTooLong: storedOf(draft).length > LONGEST_TEMPLATE,
    isDefault: draft === defaultDisplay,
    unknown: unknownPlaceholders(templateForStorage(draft)),
    setDraft,
    setSelection,
    discard() {
      setDraft(saved);
      setError('');
    },
    save: () => store(storedOf(draft)),
    /** Stores the usual text at once. */
    reset: () => store(''),
    /** Puts a placeholder where the captain last wrote. */
    insert(word: string) {
      const token = displayToken(word);
      const { start, end } = selection;
      const next = draft.slice(0, start) + token + draft.slice(end);
      const caret = Math.min(start, draft.length) + token.length;
      setDraft(next);
      setSelection({ start: caret, end: caret });
    },
  };
}
