/*
 * Plays signing in and signing out through against a pretend world, above all where they cross a
 * refresh, a failing step or a server that stays silent. The tests take a world and a store from
 * the fixture, make single calls of the world fail or hang, and then drive login, logout and
 * refresh. A deferred promise holds one step open, so the test decides what overtakes what, while
 * settle lets the rest go on. Results are read from the stored keys, the counted calls and the
 * published state.
 */
import { NetworkError } from '@/core/backend/errors';
import { createWorld, deferred, settle, signedIn } from './captain-store.fixture';

test('signing in shows one message for every failure, and loads the day after a success', async () => {
  const { world, store } = createWorld({ user: null, entries: { 'logged-out': true } });
  world.login.mockRejectedValueOnce(new Error('Invalid login credentials'));
  await store.get().login('0944', 'wrong');
  const error = 'فشل الدخول: تحقق من رقم الموبايل وكلمة المرور';
  expect(store.get()).toMatchObject({ error, busy: false });
  // A refresh with nobody signed in must leave the message of the failed attempt standing.
  await store.get().refresh();
  expect(store.get().error).toBe(error);

  world.login.mockImplementationOnce(async () => {
    world.user = 'user-1';
  });
  // The first call sets its busy mark before it awaits anything, so the second returns at once.
  // Together with the failed attempt above that makes two logins, not three.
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
  // Logout gets through here because signIn has already given authBusy back before its refresh;
  // while the login itself is under way it would return without doing anything.
  const signedOut = store.get().logout();
  answer.resolve();
  await signedIn;
  // With the stored mark taken away, the refresh below can only be refused because the sign-out is
  // still running.
  world.saved.delete('logged-out');
  expect(await store.get().refresh()).toBe(false);
  // The login has ended by now, but it publishes busy from memory.isBusy(), which still counts the
  // sign-out.
  expect(store.get()).toMatchObject({ snapshot: null, busy: true });
  unbound.resolve();
  await signedOut;
  expect(store.get().busy).toBe(false);
});

test('a server that does not answer keeps the next captain waiting for ten seconds only', async () => {
  const { world, store } = await signedIn();
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  // This load never answers, so the sign-out has to finish although the refresh it overtakes is
  // stuck.
  world.load.mockReturnValueOnce(deferred().promise);
  void store.get().refresh();
  await settle();
  world.unbindPush.mockReturnValueOnce(deferred().promise);
  void store.get().logout();
  // The unbinding never answers either; the limit of 10,000 ms around it in leaveBackend is what
  // lets the sign-out end.
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect(store.get().busy).toBe(false);
});

test('a sign-out removes everything private, though a step of it fails', async () => {
  const { world, store } = await signedIn({
    entries: { 'preferences:user-1': {}, 'private:user-1:draft': 1 },
  });
  // The write that fails is that of the sign-out mark, so leaveBackend breaks off there. takeAll
  // still runs the later removal, and reports this first failure rather than the one after it.
  world.write.mockRejectedValueOnce(new Error('full'));
  world.clearSessions.mockRejectedValueOnce(new Error('locked'));
  await expect(store.get().logout()).rejects.toThrow('full');
  expect(world.keys()).toEqual(['preferences:user-1']);
  // Telling the server comes after the mark in leaveBackend, so it was not reached.
  expect(world.unbindPush).not.toHaveBeenCalled();
  expect(store.get()).toMatchObject({ snapshot: null, busy: false });
  expect(await store.get().refresh()).toBe(true);
});

describe('what a captain leaves on the phone', () => {
  // Private entries of two captains and one preference: a removal takes the private ones whoever
  // owns them, and keeps the preference.
  const entries = {
    'private:user-1:snapshot': 1,
    'private:user-2:draft': 1,
    'preferences:user-1': {},
  };

  test.each([
    [
      'a sign-out that was cut short',
      { ...entries, 'logged-out': true },
      ['logged-out', 'preferences:user-1'],
    ],
    ['a session that ended while the application was closed', entries, ['preferences:user-1']],
  ])('%s: the next start removes it once', async (_, left, kept) => {
    const { world, store, start } = createWorld({ user: null, entries: left });
    start();
    await settle();
    expect(world.keys()).toEqual(kept);
    // A second refresh finds the removal done, so the counts below stay at one.
    await store.get().refresh();
    expect(world.clearSessions).toHaveBeenCalledTimes(1);
    expect(world.unbindPush).toHaveBeenCalledTimes(1);
    expect(store.get()).toMatchObject({ snapshot: null, gate: null, loading: false });
  });

  test('a session that cannot be read removes nothing, a sign-out from its lock everything', async () => {
    const { world, store } = createWorld({ entries });
    // A session that could not be read is not known to have ended, so the entries have to stay.
    world.readSession.mockRejectedValueOnce(new NetworkError());
    await store.get().refresh();
    expect(world.keys()).toEqual(Object.keys(entries).sort());
    await store.get().logout();
    expect(world.keys()).toEqual(['logged-out', 'preferences:user-1']);
  });

  test('a sign-out removes it before it waits for the network, and nothing is done twice', async () => {
    const { world, store } = await signedIn({ entries });
    const unbound = deferred();
    world.unbindPush.mockReturnValueOnce(unbound.promise);
    const signedOut = store.get().logout();
    await settle();
    // The unbinding is still open at this point: the phone is already emptied should it be
    // switched off during the wait.
    expect(world.keys()).toEqual(['logged-out', 'preferences:user-1']);
    expect(world.clearSessions).toHaveBeenCalled();
    unbound.resolve();
    await signedOut;
    await store.get().refresh();
    expect(world.unbindPush).toHaveBeenCalledTimes(1);
  });

  test('a session that ends by itself takes the binding along, and the next one begins anew', async () => {
    const { world, store, start } = await signedIn();
    start();
    // Two captains in turn show that the removal is armed again by the next session; were it done
    // once per start, the second unbinding would be missing.
    for (const user of ['user-1', 'user-2']) {
      world.user = user;
      await store.get().refresh();
      world.user = null;
      world.onSession('SIGNED_OUT');
      await new Promise((resolve) => setTimeout(resolve));
      await settle();
    }
    expect(world.unbindPush).toHaveBeenCalledTimes(2);
  });

  test('a sign-in that comes before the next refresh removes it itself', async () => {
    const { world, store } = createWorld({ user: null, entries });
    world.login.mockImplementationOnce(async () => {
      // Checked at the very moment the backend is asked, which proves that the removal came before
      // the login and not after it.
      expect(world.keys()).toEqual(['preferences:user-1']);
    });
    await store.get().login('0944', 'right');
    // A failed expectation inside the mocked login would be caught by login and turned into its
    // error message, so the empty error is what proves that the check above held.
    expect(store.get().error).toBe('');
  });

  test('a sign-in waits for the removal', async () => {
    const { world, store } = createWorld({ user: null });
    const removed = deferred();
    world.clearSessions.mockReturnValueOnce(removed.promise);
    void store.get().refresh();
    await settle();
    const signIn = store.get().login('0944', 'right');
    await settle();
    // The removal begun by the refresh is still open, and signIn awaits it before it calls the
    // backend.
    expect(world.login).not.toHaveBeenCalled();
    removed.resolve();
    await signIn;
    expect(world.login).toHaveBeenCalled();
  });
});

test('a sign-out from a lock takes the saved day along, and one from a saved copy its banner', async () => {
  const before = await signedIn();
  const entries = Object.fromEntries(before.world.saved);
  // After one hour without a connection the saved day may still be shown, with no gate; after five
  // it may not, and the store locks as offline. Signing out has to clean up from both states.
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

test('storage that cannot be read for a moment keeps nobody from signing in', async () => {
  const { world, store } = createWorld({ user: null, entries: { 'logged-out': true } });
  // The message names no connection trouble, so the gate becomes unavailable rather than offline.
  // Only one read fails, and the next refresh opens the way again.
  world.read.mockRejectedValueOnce(new Error('database is locked'));
  await store.get().refresh();
  expect(store.get().gate).toBe('unavailable');
  await store.get().refresh();
  expect(store.get().gate).toBeNull();
});
