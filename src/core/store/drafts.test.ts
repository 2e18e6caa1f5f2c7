/*
 * Checks that drafts keep their order in the queue and stay with their owner, by holding a write
 * open while a sign-out, a read and another captain come along.
 */
import { deferred, signedIn } from './captain-store.fixture';

const KEY = 'private:user-1:peer-draft';
const REFUSED = 'تغيّر حساب الدخول. افتح العملية من الحساب الحالي.';

test('a draft is kept without a connection, and read as the last writing leaves it', async () => {
  const { world, store, start } = await signedIn();
  start();
  world.onNetwork('lost');
  expect(store.get().readonly).toBe(true);
  const { saveDraft, readDraft } = store.get();
  // Neither writing is awaited; the read still gives the second, as it waits behind both.
  void saveDraft('user-1', 'peer-draft', { note: 'a' });
  void saveDraft('user-1', 'peer-draft', { note: 'ab' });
  expect(await readDraft('user-1', 'peer-draft')).toEqual({ note: 'ab' });
  expect(world.saved.get(KEY)).toEqual({ note: 'ab' });
  await saveDraft('user-1', 'peer-draft', null);
  expect(world.saved.has(KEY)).toBe(false);
});

test('no draft survives a sign-out that overtakes its writing, and nobody else reaches it', async () => {
  const { world, store } = await signedIn();
  const { saveDraft, readDraft, logout } = store.get();
  const written = deferred();
  world.write.mockReturnValueOnce(written.promise);
  const saved = saveDraft('user-1', 'peer-draft', 1);
  const read = readDraft('user-1', 'peer-draft');
  // Attached before the read fails, so that its rejection is not left unhandled.
  const refusal = expect(read).rejects.toThrow(REFUSED);
  const signedOut = logout();
  // The owner is gone as soon as logout is called, though the first write still hangs.
  await expect(saveDraft('user-1', 'peer-draft', 2)).rejects.toThrow(REFUSED);
  written.resolve();
  await Promise.all([saved, refusal, signedOut]);
  // The held write finishes first and the removal follows it, so the draft is gone.
  expect(world.keys()).toEqual(['logged-out']);

  world.saved.delete('logged-out');
  world.user = 'user-2';
  await store.get().refresh();
  await expect(readDraft('user-1', 'peer-draft')).rejects.toThrow(REFUSED);
  await expect(saveDraft('user-1', 'peer-draft', null)).rejects.toThrow(REFUSED);
});
