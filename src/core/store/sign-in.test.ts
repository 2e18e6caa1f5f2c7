import { NetworkError } from '@/core/backend/errors';
import { createWorld, deferred, settle, signedIn } from './captain-store.fixture';

test('signing in shows one message for every failure, and loads the day after a success', async () => {
  const { world, store } = createWorld({ user: null, entries: { 'logged-out': true } });
  world.login.mockRejectedValueOnce(new Error('Invalid login credentials'));
  await store.get().login('0944', 'wrong');
  const error = 'فشل الدخول: تحقق من رقم الموبايل وكلمة المرور';
  expect(store.get()).toMatchObject({ error, busy: false });
  await store.get().refresh();
  expect(store.get().error).toBe(error);

  world.login.mockImplementationOnce(async () => {
    world.user = 'user-1';
  });
  await Promise.all([store.get().login('0944', 'right'), store.get().login('0944', 'right')]);
  expect(world.login).toHaveBeenCalledTimes(2);
  expect(store.get()).toMatchObject({ error: '', busy: false, snapshot: { owner: 'user-1' } });
});

test('a sign-out while the day of a sign-in loads wins', async () => {
  const { world, store } = createWorld();
  const answer = deferred();
  const unbound = deferred();
  world.load.mockReturnValueOnce(answer.promise);
  world.unbindPush.mockReturnValueOnce(unbound.promise);
  const signedIn = store.get().login('0944', 'right');
  await settle();
  const signedOut = store.get().logout();
  answer.resolve();
  await signedIn;
  world.saved.delete('logged-out');
  expect(await store.get().refresh()).toBe(false);
  expect(store.get()).toMatchObject({ snapshot: null, busy: true });
  unbound.resolve();
  await signedOut;
  expect(store.get().busy).toBe(false);
});

test('a sign-out removes everything private, though a step of it fails', async () => {
  const { world, store } = await signedIn({
    entries: { 'preferences:user-1': {}, 'private:user-1:draft': 1 },
  });
  world.write.mockRejectedValueOnce(new Error('full'));
  world.clearSessions.mockRejectedValueOnce(new Error('locked'));
  await expect(store.get().logout()).rejects.toThrow('full');
  expect(world.keys()).toEqual(['preferences:user-1']);
  expect(world.unbindPush).not.toHaveBeenCalled();
  expect(store.get()).toMatchObject({ snapshot: null, busy: false });
  expect(await store.get().refresh()).toBe(true);
});

test('a sign-out from a lock takes the saved day along, and one from a saved copy its banner', async () => {
  const before = await signedIn();
  const entries = Object.fromEntries(before.world.saved);
  for (const hours of [1, 5]) {
    const { world, store } = createWorld({ entries });
    world.load.mockRejectedValueOnce(new NetworkError());
    world.now += hours * 3_600_000;
    await store.get().refresh();
    expect(store.get().gate).toBe(hours === 5 ? 'offline' : null);
    await store.get().logout();
    expect(world.keys()).toEqual(['logged-out']);
    expect(store.get()).toMatchObject({ error: '', gate: null });
  }
});
