/*
 * Runs the draft hook without a screen, through an editor with two fields, a replaceable save and
 * a recorded onChange. The tests cover the list of changes and its undo, a save that overlaps with
 * further edits, and the text shown after a failure. Calls that change state are wrapped in act,
 * so that editor.current is up to date when it is read.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { DraftField } from '@/domain/draft-changes';
import { draftProblem } from './draft-problem';
import { useDraft } from './use-draft';

interface Prefs {
  theme: string;
  lists: string[];
  saves: number;
}

const applied: Prefs = { theme: 'أخضر', lists: ['a', 'b'], saves: 0 };
/**
 * The changes are expected in the order of these fields: lists before theme.
 */
const fields: DraftField<Prefs>[] = [
  { key: 'lists', label: 'القوائم', show: (prefs) => prefs.lists.join(), compare: 'set' },
  { key: 'theme', label: 'المظهر', show: (prefs) => prefs.theme },
];

function openEditor(save: (draft: Prefs) => Promise<unknown> = async () => undefined) {
  const onChange = jest.fn();
  // The saved record is the hook's prop, so a test can rerender with a newer one, as happens after
  // a save.
  const { result, rerender } = renderHook((saved: Prefs) => useDraft(saved, fields, { save, onChange }), {
    initialProps: applied,
  });
  return { editor: result, rerender, onChange };
}

test('lists what differs from the saved record and takes single changes back', () => {
  const { editor, onChange } = openEditor();

  act(() => {
    editor.current.set({ ...applied, theme: 'أزرق', lists: ['b', 'a'] });
    // Both come before the next drawing: the second builds on the first.
    editor.current.set((draft) => ({ ...draft, lists: [...draft.lists, 'c'] }));
  });
  expect(editor.current.changes).toEqual([
    { key: 'lists', label: 'القوائم', before: 'a,b', after: 'b,a,c' },
    { key: 'theme', label: 'المظهر', before: 'أخضر', after: 'أزرق' },
  ]);

  // Only the theme goes back to its saved value; the edit of the lists stays.
  act(() => editor.current.undo('theme'));
  expect(editor.current.draft).toEqual({ ...applied, lists: ['b', 'a', 'c'] });
  expect(onChange).toHaveBeenLastCalledWith(editor.current.draft);

  act(() => editor.current.discard());
  expect(editor.current).toMatchObject({ draft: applied, count: 0, changed: false });
});

test('saves once at a time, and keeps what was edited meanwhile', async () => {
  // Replaced once save is called, which lets the test end the save at the moment it chooses.
  let finish = () => {};
  const save = jest.fn(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve;
      }),
  );
  const { editor, rerender } = openEditor(save);
  const blue = { ...applied, theme: 'أزرق' };
  act(() => editor.current.set(blue));

  const answers: Promise<boolean>[] = [];
  act(() => {
    // Both calls come before the next drawing, so the second cannot learn from busy that a save is
    // running. It must still be refused, and answers false without calling save.
    answers.push(editor.current.apply(), editor.current.apply());
  });
  expect(editor.current.busy).toBe(true);
  // Edits stay possible during a save. The running save keeps the draft it was given, so its only
  // call holds blue alone.
  act(() => editor.current.set((draft) => ({ ...draft, lists: [] })));

  await act(async () => finish());
  expect(await Promise.all(answers)).toEqual([true, false]);
  expect(save.mock.calls).toEqual([[blue]]);

  // The saved record catches up with what was sent. The theme no longer differs, and only the
  // later edit of the lists is left to save.
  rerender(blue);
  expect(editor.current.changes.map((change) => change.key)).toEqual(['lists']);
  expect(editor.current.busy).toBe(false);
});

// Each row gives a title, what save rejects with, and the text the editor shows. Only a
// draftProblem with a message is shown as it is; the other two give the general text.
test.each([
  [
    'a broken rule speaks for itself',
    draftProblem('اختر قائمة واحدة على الأقل'),
    'اختر قائمة واحدة على الأقل',
  ],
  ['a technical failure does not', new Error('PGRST202'), 'تعذّر حفظ التغييرات. حاولي مجدداً.'],
  ['nor does a silent one', draftProblem(''), 'تعذّر حفظ التغييرات. حاولي مجدداً.'],
])('after a failed save, %s', async (_, failure, text) => {
  const { editor } = openEditor(() => Promise.reject(failure));
  // A failed save answers false and does not reject, so the caller needs no catch.
  await act(async () => expect(await editor.current.apply()).toBe(false));
  expect(editor.current.error).toBe(text);

  // The theme was never edited here: undo clears the error even when there is nothing to take
  // back.
  act(() => editor.current.undo('theme'));
  expect(editor.current.error).toBe('');
});
