/*
 * Runs the registry through its hooks: one rendered hook owns it, and others announce editors to
 * it through a provider, as separate trees. Saving is then started from the owner, and the mocks
 * show which editors were reached.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { PendingProvider } from './pending-provider';
import type { PendingChange, PendingEditors } from './pending-registry';
import { usePendingChange } from './use-pending-change';
import { usePendingRegistry } from './use-pending-registry';

const editor = (change: Partial<PendingChange> = {}): PendingChange => ({
  count: 1,
  apply: jest.fn(async () => undefined),
  discard: jest.fn(),
  ...change,
});

function open() {
  const owner = renderHook(usePendingRegistry);
  const below = (registry: PendingEditors) => ({
    wrapper: ({ children }: { children: ReactNode }) => (
      <PendingProvider registry={registry}>{children}</PendingProvider>
    ),
  });
  // The rendered hook takes the change as its props, so `rerender` stands for an editor whose
  // contents changed and `unmount` for one that was closed.
  const announce = (key: string, change: PendingChange) =>
    renderHook((current: PendingChange) => usePendingChange(key, current), {
      ...below(owner.result.current.registry),
      initialProps: change,
    });
  return { owner: owner.result, announce };
}

test('an editor counts while it has changes, and saves with the newest of them', async () => {
  const { owner, announce } = open();
  const first = announce('days', editor({ count: 2, section: 'shipping' }));
  expect(owner.current).toMatchObject({ count: 2, problem: null });
  expect([...owner.current.sections]).toEqual(['shipping']);

  // Count, problem and section equal those before, so the entry is not announced again; the newer
  // `apply` is reached only through the ref that the handlers read at the time of the call.
  const newer = editor({ count: 2, section: 'shipping' });
  first.rerender(newer);
  await act(() => owner.current.applyAll());
  expect(newer.apply).toHaveBeenCalledTimes(1);

  // A count of 0 takes the editor off the list, so the sum falls from 2 to 0.
  first.rerender(editor({ count: 0 }));
  expect(owner.current.count).toBe(0);
});

test('a problem anywhere keeps everything unsaved and shows every fault', async () => {
  const { owner, announce } = open();
  const sound = editor();
  const faulty = editor({ problem: 'النص فارغ', reveal: jest.fn() });
  announce('sound', sound);
  announce('faulty', faulty);
  // The sound editor comes first, yet its `apply` is not called: problems are looked for in all
  // entries before the first save.
  await expect(owner.current.applyAll()).rejects.toThrow('النص فارغ');
  expect(faulty.reveal).toHaveBeenCalled();
  expect(sound.apply).not.toHaveBeenCalled();
});

test('a failure stops the run: what comes after it keeps its changes', async () => {
  const { owner, announce } = open();
  // The loop awaits each `apply` in order of announcement, so the rejection of the second leaves
  // it before the third begins.
  const editors = [editor(), editor({ apply: () => Promise.reject(new Error('تعذّر الحفظ')) }), editor()];
  editors.forEach((each, index) => {
    announce(`editor-${index}`, each);
  });
  await expect(owner.current.applyAll()).rejects.toThrow('تعذّر الحفظ');
  expect(editors[0]?.apply).toHaveBeenCalled();
  expect(editors[2]?.apply).not.toHaveBeenCalled();
});

test('an editor that goes away while another is saved is left as it was', async () => {
  const { owner, announce } = open();
  let finish = () => undefined;
  const slow = new Promise<undefined>((resolve) => {
    finish = () => void resolve(undefined);
  });
  announce('slow', editor({ apply: () => slow }));
  const gone = editor();
  const { unmount } = announce('gone', gone);

  // Not awaited, so that the run stands still inside the slow `apply`. It has already copied both
  // keys; unmounting deletes the handlers of `gone`, and the lookup made at its turn finds nothing
  // to call.
  const run = owner.current.applyAll();
  unmount();
  finish();
  await act(() => run);
  expect(gone.apply).not.toHaveBeenCalled();
});

test('without a screen that saves it, an editor keeps its own buttons', () => {
  expect(renderHook(() => usePendingChange('alone', editor())).result.current).toBe(false);
});
