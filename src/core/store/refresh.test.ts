/*
 * Plays refreshes of the store against a simulated backend, device and clock, and checks what is
 * shown as well as what is saved. Most tests change the simulated world first, call the store's
 * public methods and then compare the published state or the device's entries. Where timing
 * matters, a deferred answer holds a load open while a change, another account or a second caller
 * comes in between. `settle` lets the waiting work go on before the state is read.
 */
import { AccessError, NetworkError } from '@/core/backend/errors';
import { createWorld, deferred, HOUR, order, settle, signedIn, withOrders } from './captain-store.fixture';

test('a refresh shows the snapshot and keeps it on the device', async () => {
  const { world, store } = await signedIn();
  expect(store.get()).toMatchObject({
    gate: null,
    loading: false,
    readonly: false,
    snapshot: { owner: 'user-1' },
  });
  expect(world.saved.get('private:user-1:snapshot')).toEqual(store.get().snapshot);
});

test('two refreshes in the same moment share one load', async () => {
  const { world, store } = createWorld();
  const { refresh } = store.get();
  // The first call puts its run into `memory.inflight` before it waits for anything, so the second
  // finds it there and waits for the same promise.
  expect(await Promise.all([refresh(), refresh()])).toEqual([true, true]);
  expect(world.load).toHaveBeenCalledTimes(1);
});

test('a session that is about to end shows nothing', async () => {
  const { world, store } = createWorld();
  world.expiresIn = 0;
  expect(await store.get().refresh()).toBe(false);
  expect(store.get()).toMatchObject({ snapshot: null, gate: 'unavailable', loading: false });
});

test('another account: the first one leaves the screen and the device before anything of the new one is read', async () => {
  const { world, store } = await signedIn({
    entries: {
      'private:user-1:draft': 'x',
      'preferences:user-1': {},
      'preferences:user-2': { theme: 'night' },
    },
  });
  const answer = deferred();
  world.load.mockReturnValueOnce(answer.promise);
  world.user = 'user-2';
  const refreshed = store.get().refresh();
  await settle();
  // The theme is still the default one, because the new captain's preferences are read only after
  // the load, which hangs here.
  expect(store.get()).toMatchObject({ snapshot: null, gate: 'checking', prefs: { theme: 'cedar' } });
  // The draft and the snapshot of user-1 are private entries and go with the account. Preferences
  // have a key of their own kind and stay for both.
  expect(world.keys()).toEqual(['preferences:user-1', 'preferences:user-2']);
  answer.resolve();
  await refreshed;
  expect(store.get()).toMatchObject({ snapshot: { owner: 'user-2' }, gate: null, prefs: { theme: 'night' } });
});

describe('what overtakes a refresh, at whatever moment', () => {
  /** Plays a refresh through once for each of its moments, and lets `overtake` happen there. */
  async function atEveryMoment(overtake: (made: Awaited<ReturnType<typeof signedIn>>) => Promise<void>) {
    let isOver = false;
    // Round 0 overtakes the refresh right after the call, round 1 one microtask later, and so on,
    // with a new store for each round. The last round is the first in which the refresh was over
    // before `overtake` began, so that case is played too.
    for (let moment = 0; !isOver; moment += 1) {
      const made = await signedIn();
      let isDone = false;
      void made.store
        .get()
        .refresh()
        .then(() => {
          isDone = true;
        });
      for (let passed = 0; passed < moment; passed += 1) await Promise.resolve();
      // Read before `overtake`, which waits itself and could let the refresh finish: read
      // afterwards, the loop would end too early.
      isOver = isDone;
      await overtake(made);
    }
  }

  test('a change stays on screen', () =>
    atEveryMoment(async ({ world, store }) => {
      const shown: unknown[] = [];
      const delivered = order('one', 'delivered');
      await store.get().mutate(async () => {
        world.orders = [delivered];
      }, withOrders(delivered));
      // Listens only after the change is shown, so a single publication of the older day would
      // leave another status in the list.
      store.subscribe(() => shown.push(store.get().snapshot?.orders[0]?.status));
      expect(store.get().snapshot?.orders).toEqual([delivered]);
      await settle();
      expect(shown.filter((status) => status !== 'delivered')).toEqual([]);
      expect(store.get().snapshot?.orders).toEqual([delivered]);
    }));

  test('a sign-out leaves nothing on the screen and the device', () =>
    atEveryMoment(async ({ world, store }) => {
      const signedOut = store.get().logout();
      // Taken without waiting for the sign-out: the captain has to be off the screen as soon as
      // `logout` is called.
      const shown: unknown[] = [store.get().snapshot];
      store.subscribe(() => shown.push(store.get().snapshot));
      await signedOut;
      await settle();
      expect(new Set(shown)).toEqual(new Set([null]));
      expect(world.keys()).toEqual(['logged-out']);
      expect(store.get().busy).toBe(false);
    }));

  test('so does a session that ends by itself', () =>
    atEveryMoment(async ({ world, store, start }) => {
      start();
      world.user = null;
      world.onSession('SIGNED_OUT');
      await settle();
      expect(store.get()).toMatchObject({ snapshot: null, gate: null });
      // Unlike a sign-out by the captain, this leaves no `logged-out` mark either.
      expect(world.keys()).toEqual([]);
    }));
});

test('any number of changes during a refresh cause exactly one more', async () => {
  const { world, store } = await signedIn();
  const answer = deferred();
  world.load.mockReturnValueOnce(answer.promise);
  const refreshed = store.get().refresh();
  await settle();
  await store.get().mutate(async () => undefined, withOrders(order('one', 'in_delivery')));
  await store.get().mutate(async () => undefined, withOrders(order('one', 'delivered')));
  answer.resolve();
  // Both changes raised `memory.patches` while the load hung, so the run's next check ends it and
  // its late answer is not shown.
  expect(await refreshed).toBe(false);
  await settle();
  expect(world.load).toHaveBeenCalledTimes(2);
});

test('who asks after a change gets a refresh that began after it, also while others run', async () => {
  const { world, store } = await signedIn();
  const { refresh, refreshAfterChange } = store.get();
  const answers = [deferred(), deferred()];
  for (const { promise } of answers) world.load.mockReturnValueOnce(promise);
  const seen = (made: Promise<boolean>) =>
    made.then((isFresh) => [isFresh, store.get().snapshot?.orders.length]);

  void refresh();
  await settle();
  world.orders = [order('one'), order('two')];
  // Both callers come while the first run hangs, so they share `following` and with it the second
  // run.
  const first = [seen(refreshAfterChange()), seen(refreshAfterChange())];
  answers[0]?.resolve();
  await settle();
  // The second run has asked already and still brings two orders. `following` is free again by
  // now, so whoever asks from here on needs a third run, which brings three.
  world.orders = [order('one'), order('two'), order('three')];
  const later = seen(refreshAfterChange());
  answers[1]?.resolve();
  expect(await Promise.all([...first, later])).toEqual([
    [true, 2],
    [true, 2],
    [true, 3],
  ]);
  expect(world.load).toHaveBeenCalledTimes(3);
});

test('one that a change overtakes has its caller wait for the refresh after that change', async () => {
  const { world, store } = await signedIn();
  const answer = deferred();
  world.load.mockReturnValueOnce(answer.promise);
  world.orders = [order('two')];
  const refreshed = store.get().refreshAfterChange();
  await settle();
  // Comes after `follow` noted the number of patches. The numbers differ at the end, so the caller
  // is handed on to the next refresh instead of getting false.
  await store.get().mutate(async () => undefined, withOrders(order('one', 'delivered')));
  answer.resolve();
  expect(await refreshed).toBe(true);
  // Order two comes from the backend alone, so the patched order one has been replaced by a real
  // answer.
  expect(store.get().snapshot?.orders).toEqual([order('two')]);
});

describe('without the backend', () => {
  const lost = () => Promise.reject(new NetworkError());

  test('a restart shows the saved day at once, for reading', async () => {
    const before = await signedIn();
    // A new store over the entries of the first one: the device remembers, the memory starts
    // empty.
    const { world, store } = createWorld({ entries: Object.fromEntries(before.world.saved) });
    world.load.mockImplementation(lost);
    world.now += HOUR / 2;
    expect(await store.get().refresh()).toBe(false);
    expect(store.get()).toMatchObject({
      snapshot: { owner: 'user-1' },
      readonly: true,
      error: 'تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا',
      gate: null,
      loading: false,
    });
  });

  test.each([
    ['once four hours have passed', 4 * HOUR, 4 * HOUR],
    ['also when the clock was set back meanwhile', HOUR, 4 * HOUR],
    ['when the clock stands before the save', -HOUR, 0],
  ])('the snapshot locks %s', async (_, wall, monotonic) => {
    // Each row moves the wall clock and the monotonic clock separately. In the second, the wall
    // clock shows only one hour, and the four hours of the lease lock the day; in the third, no
    // time has passed, but the save lies an hour ahead of the wall clock.
    const { world, store } = await signedIn();
    world.load.mockImplementation(lost);
    world.now += wall;
    world.monotonic += monotonic;
    await store.get().refresh();
    expect(store.get()).toMatchObject({ gate: 'offline', readonly: true, error: '' });
  });

  test('refused access deletes the saved copy; a later lost connection offers none', async () => {
    const { world, store } = await signedIn();
    world.load.mockRejectedValueOnce(new AccessError());
    await store.get().refresh();
    expect(store.get().gate).toBe('access');
    expect(world.keys()).toEqual([]);
    // A lost connection would otherwise bring up the saved day; with the entry gone, only the gate
    // is left to show.
    world.load.mockImplementationOnce(lost);
    await store.get().refresh();
    expect(store.get().gate).toBe('offline');
  });

  test('what the device cannot keep is not shown', async () => {
    const { world, store } = createWorld();
    // The snapshot is written before it is published, so a failed write ends the run while the
    // screen is still empty.
    world.write.mockRejectedValueOnce(new Error('حجم النسخة المحلية كبير'));
    await store.get().refresh();
    expect(store.get()).toMatchObject({ snapshot: null, gate: 'unavailable' });
  });
});
