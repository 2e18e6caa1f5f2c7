import { draftChanges, undoChange } from '@/domain/draft-changes';
import { defaults, normalizePreferences, type Preferences } from '@/domain/preferences';
import { editedKeys, prefFields } from './pref-fields';

/** The preferences while they are edited. */
export interface DraftRecord {
  draft: Preferences;
  /** The saved record that the draft was last compared with. */
  seen: Preferences;
  isSaving: boolean;
}

export const openDraft = (saved: Preferences): DraftRecord => ({
  draft: saved,
  seen: saved,
  isSaving: false,
});

const isUntouched = ({ draft, seen }: DraftRecord) => editedKeys.every((key) => draft[key] === seen[key]);

/**
 * An untouched draft follows the saved record; one with edits keeps them. What is saved shows before it is written,
 * and gives way to the earlier record when that fails: neither of the two is news, so a draft that is being saved
 * looks at nothing.
 */
export function follow(record: DraftRecord, saved: Preferences): DraftRecord {
  if (record.isSaving || saved === record.seen) return record;
  return { ...record, seen: saved, draft: isUntouched(record) ? saved : record.draft };
}

export const edit = (record: DraftRecord, change: Partial<Preferences>): DraftRecord => ({
  ...record,
  draft: { ...record.draft, ...change },
});

export const discard = (record: DraftRecord, saved: Preferences): DraftRecord => ({
  ...record,
  draft: saved,
});

export const undo = (record: DraftRecord, saved: Preferences, key: string): DraftRecord => ({
  ...record,
  draft: undoChange(record.draft, saved, prefFields, key),
});

export const beginSave = (record: DraftRecord): DraftRecord => ({ ...record, isSaving: true });

/** What was edited since the save began stays in the draft. */
export const endSave = (record: DraftRecord, sent: Preferences): DraftRecord => ({
  draft: normalizePreferences(record.draft),
  seen: normalizePreferences(sent),
  isSaving: false,
});

export const failSave = (record: DraftRecord): DraftRecord => ({ ...record, isSaving: false });

export const changesOf = (saved: Preferences, draft: Preferences) => draftChanges(saved, draft, prefFields);

/** The defaults of everything that is edited here. */
export const defaultEdits: Partial<Preferences> = Object.fromEntries(
  editedKeys.map((key) => [key, defaults[key]]),
);
