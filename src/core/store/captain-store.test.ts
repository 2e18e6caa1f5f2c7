/*
 * Checks the captain store through its own operations, over services held in memory: what a
 * refresh shows and saves, what overtakes it, when changes are refused, and when a saved copy is
 * shown, locked or deleted. A test alters clock, user, orders or the `load` mock in its own
 * `world`, calls the store, and looks at its state and often at the entries in `world.saved`.
 * `deferred` holds an answer open so that a second operation can begin in between, and `settle`
 * lets work in the background run before the expectations.
 */
import { AccessError, NetworkError } from '@/core/backend/errors';
import type { AuthSession } from '@/core/session/auth-session';
import type { Order } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import { createCaptainStore } from './create-captain-store';
import type { SessionEvent, StoreServices } from './services';

const HOUR = 3_600_000;
const START = Date.parse('2026-03-10T08:00:00Z');

/** A promise that the test ends when it wants. */
function deferred<Value = void>() {
  let resolve: (value: Value) => void = () => undefined;
  let reject: (failure: unknown) => void = () => undefined;
  // Both functions are set while the promise is being made, so the placeholders above are never
  // handed out.
  const promise = new Promise<Value>((onResolve, onReject) => {
    resolve = onResolve;
    reject = onReject;
  });
  return { promise, resolve, reject };
}

/**
 * `setImmediate` fires after the waiting promise callbacks, so chains that wait for nothing but
 * settled promises get through.
 */
const settle = () => new Promise<void>((resolve) => setImmediate(resolve));

/** A phone with a backend that answers at once, until a test says otherwise. */
function createWorld({
  user = 'user-1',
  entries = {},
}: {
  user?: string | null;
  entries?: Record<string, unknown>;
} = {}) {
  const world = {
    now: START,
    monotonic: 1_000,
    user,
    isActive: true,
    saved: new Map<string, unknown>(Object.entries(entries)),
    orders: [] as Order[],
    onSession: (_event: SessionEvent) => {},
    onNetwork: (_isConnected: boolean) => {},
    onRecords: () => {},
    load: jest.fn(async () => {}),
    login: jest.fn(async () => {}),
    expiresIn: HOUR,
  };
  // Seconds, as against the milliseconds of the clock: one hour ahead is 3,600. The value follows
  // `world.now`, so a test that moves the clock also moves the expiry.
  const session = () =>
    world.user === null
      ? null
      : ({ user: { id: world.user }, expires_at: (world.now + world.expiresIn) / 1000 } as AuthSession);
  const services: StoreServices = {
    clock: { now: () => world.now, monotonic: () => world.monotonic },
    vault: {
      get: async <Value>(key: string) => (world.saved.get(key) as Value) ?? null,
      set: async (key, value) => void world.saved.set(key, value),
      remove: async (key) => void world.saved.delete(key),
      clearAccount: async (owner) => {
        // Entries such as `preferences:user-1` lack the prefix and stay. The closing colon keeps
        // `user-10` out when `user-1` is cleared.
        for (const key of [...world.saved.keys()])
          if (key.startsWith(`private:${owner}:`)) world.saved.delete(key);
      },
    },
    api: {
      login: world.login as unknown as StoreServices['api']['login'],
      profile: async () => ({ id: `captain of ${world.user}`, active: true }) as never,
      load: async (current, captain) => {
        // The orders are read after this wait, so an answer held open carries those that stand
        // when it is released.
        await world.load();
        return { owner: current.user.id, captain, orders: world.orders, savedAt: world.now } as never;
      },
    },
    session: {
      current: async () => session(),
      signOut: async () => undefined,
      clear: async () => undefined,
      onEvent: (listener) => {
        world.onSession = listener;
        return () => undefined;
      },
      keepFresh: () => undefined,
    },
    watchRecords: (_captain, onChange) => {
      world.onRecords = onChange;
      return () => undefined;
    },
    foreground: { isActive: () => world.isActive, onChange: () => () => undefined },
    network: {
      isConnected: async () => true,
      onChange: (listener) => {
        world.onNetwork = listener;
        return () => undefined;
      },
    },
    unbindPush: async () => undefined,
    reportVersion: () => undefined,
    hideNotificationAmounts: () => undefined,
  };
  const handle = createCaptainStore(services);
  return { world, store: handle, start: () => endings.push(handle.start()) };
}

const endings: (() => void)[] = [];
afterEach(() => {
  // Empties the list as it goes, so a store is not ended again after the next test.
  for (const end of endings.splice(0)) end();
});

/**
 * Has these three fields and nothing else; the cast hides that from the compiler, so code reading
 * another field gets undefined.
 */
const order = (id: string, status: Order['status'] = 'assigned') =>
  ({ id, status, order_items: [] }) as unknown as Order;

async function signedIn(options?: Parameters<typeof createWorld>[0]) {
  const made = createWorld(options);
  // Set before the first refresh, so that the snapshot on screen already holds this order.
  made.world.orders = [order('one')];
  await made.store.get().refresh();
  return made;
}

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
  // Nothing is awaited between the two calls, so the second begins while the first still runs.
  // Both report success from the one load.
  expect(await Promise.all([refresh(), refresh()])).toEqual([true, true]);
  expect(world.load).toHaveBeenCalledTimes(1);
});

describe('what overtakes a refresh', () => {
  test('a sign-out: nothing of it shows, and nothing private is written back', async () => {
    const { world, store } = await signedIn();
    const answer = deferred();
    // Holds just the next load open; later ones answer at once again.
    world.load.mockReturnValueOnce(answer.promise);
    const refreshed = store.get().refresh();
    // Lets the refresh get as far as the load, so that the sign-out really meets it halfway.
    await settle();
    const signedOut = store.get().logout();
    // Checked before the sign-out is awaited: the screen must be empty at once, even while the
    // load still hangs.
    expect(store.get().snapshot).toBeNull();
    answer.resolve();
    expect(await refreshed).toBe(false);
    await signedOut;
    expect(store.get()).toMatchObject({ snapshot: null, busy: false });
    // The flag is all that remains. A late write by the overtaken refresh would show here as
    // `private:user-1:snapshot`.
    expect([...world.saved.keys()]).toEqual(['logged-out']);
  });

  test('a change: the refresh of before shows nothing, and exactly one more follows', async () => {
    const { world, store } = await signedIn();
    const answer = deferred();
    // Drops the load made while signing in, so the count of two below means the one held open and
    // the one that follows.
    world.load.mockClear();
    world.load.mockReturnValueOnce(answer.promise);
    const refreshed = store.get().refresh();
    await settle();
    const deliver = (snapshot: CaptainSnapshot) => ({ ...snapshot, orders: [order('one', 'delivered')] });
    await store.get().mutate(async () => undefined, deliver);
    // The load is still open here, so the status comes from the patch, and the change did not wait
    // for fresh records.
    expect(store.get().snapshot?.orders[0]?.status).toBe('delivered');
    answer.resolve();
    // The released answer still has the order as assigned. Had it been shown, the delivery would
    // seem undone on screen.
    expect(await refreshed).toBe(false);
    expect(store.get().snapshot?.orders[0]?.status).toBe('delivered');
    world.orders = [order('one', 'delivered'), order('two')];
    await settle();
    await settle();
    expect(world.load).toHaveBeenCalledTimes(2);
    // The patch showed one order, so the second can come only from the refresh that followed.
    expect(store.get().snapshot?.orders).toHaveLength(2);
  });

  test('another account: the first one leaves the screen and the device', async () => {
    const { world, store } = await signedIn({
      entries: { 'private:user-1:draft': 'x', 'preferences:user-1': {} },
    });
    // No sign-out and no session event tell the store of this; the refresh has to notice the other
    // owner by itself.
    world.user = 'user-2';
    await store.get().refresh();
    expect(store.get().snapshot?.owner).toBe('user-2');
    // The draft and the snapshot of the first captain go, while the preferences outlast the change
    // of account.
    expect([...world.saved.keys()].filter((key) => key.includes('user-1'))).toEqual(['preferences:user-1']);
  });
});

describe('changes', () => {
  test('one at a time, and none that the account has left behind', async () => {
    const { store } = await signedIn();
    const work = deferred();
    const change = store.get().mutate(() => work.promise);
    // Already true in the same turn, which is what closes the gap for a second tap.
    expect(store.get().busy).toBe(true);
    // The second change is refused, not queued behind the first.
    await expect(store.get().mutate(async () => undefined)).rejects.toThrow('انتظر اكتمال العملية الحالية');
    // A sign-out gets through while a change is running. The change then rejects although its work
    // succeeded, so its caller cannot report a result to the wrong captain.
    await store.get().logout();
    work.resolve();
    await expect(change).rejects.toThrow('تغير الحساب أثناء العملية');
    expect(store.get()).toMatchObject({ snapshot: null, busy: false });
  });

  test('none without a connection, though the snapshot may be read', async () => {
    const { world, store, start } = await signedIn();
    start();
    // Lets what `start` set going finish before the connection goes, so that no refresh still on
    // its way blurs the result.
    await settle();
    world.onNetwork(false);
    expect(store.get()).toMatchObject({ readonly: true, gate: null });
    const work = jest.fn(async () => undefined);
    await expect(store.get().mutate(work)).rejects.toThrow('هذه العملية تحتاج اتصالًا وجلسة صالحة');
    // Refused before the work is called, not after it failed.
    expect(work).not.toHaveBeenCalled();
    world.onNetwork(true);
    await settle();
    expect(store.get().readonly).toBe(false);
  });

  test('preferences that cannot be kept go back', async () => {
    const { world, store } = await signedIn();
    // Replaces the method on this one map. The vault calls it inside an async function, so the
    // throw reaches the store as a rejected write.
    world.saved.set = () => {
      throw new Error('full');
    };
    await expect(store.get().savePreferences({ theme: 'night' })).rejects.toThrow('full');
    expect(store.get().prefs.theme).toBe('cedar');
  });
});

describe('without the backend', () => {
  const lost = () => Promise.reject(new NetworkError('timeout'));

  test('a restart shows the saved day at once', async () => {
    const before = await signedIn();
    // A new store over a copy of the saved entries stands for the app after a restart.
    const { world, store } = createWorld({ entries: Object.fromEntries(before.world.saved) });
    world.load.mockImplementation(lost);
    world.now += HOUR / 2;
    // False although a day is on screen, because it is the saved one and not fresh from the
    // backend.
    expect(await store.get().refresh()).toBe(false);
    expect(store.get()).toMatchObject({
      snapshot: { owner: 'user-1' },
      readonly: true,
      error: 'تُعرض آخر نسخة محفوظة؛ العمليات تحتاج اتصالًا',
      gate: null,
    });
  });

  // The numbers are the shifts of wall clock and monotonic clock. In the second row the wall clock
  // shows one hour and only the monotonic one shows four; in the third, now lies an hour before
  // `savedAt`, so the age would be negative. Either clock alone would miss a case.
  test.each([
    ['once four hours have passed', 4 * HOUR, 4 * HOUR],
    ['also when the clock was set back meanwhile', HOUR, 4 * HOUR],
    ['when the clock stands before the save', -HOUR, 0],
  ])('the snapshot locks %s', async (_, wall, monotonic) => {
    const { world, store } = createWorld();
    // A session of ten hours outlasts the longest shift of four.
    world.expiresIn = 10 * HOUR;
    await store.get().refresh();
    world.load.mockImplementation(lost);
    world.now += wall;
    world.monotonic += monotonic;
    await store.get().refresh();
    // The gate tells the reason here, so the banner over a saved copy stays empty.
    expect(store.get()).toMatchObject({ gate: 'offline', readonly: true, error: '' });
  });

  test('refused access deletes the saved copy; a later lost connection offers none', async () => {
    const { world, store } = await signedIn();
    world.load.mockRejectedValueOnce(new AccessError('هذا الحساب غير مرتبط بكابتن فعّال'));
    await store.get().refresh();
    expect(store.get().gate).toBe('access');
    expect(world.saved.has('private:user-1:snapshot')).toBe(false);
    // With the copy deleted there is nothing to fall back on, so the lost connection ends at the
    // gate instead of a readable day.
    world.load.mockImplementationOnce(lost);
    await store.get().refresh();
    expect(store.get().gate).toBe('offline');
  });
});

test('signing in shows one message for every failure, and loads the day after a success', async () => {
  // The flag is what a sign-out leaves behind; the later success has to get past it.
  const { world, store } = createWorld({ user: null, entries: { 'logged-out': true } });
  world.login.mockRejectedValueOnce(new Error('Invalid login credentials'));
  await store.get().login('0944', 'wrong');
  // The backend's own wording does not reach the screen.
  expect(store.get()).toMatchObject({ error: 'فشل الدخول: تحقق من رقم الموبايل وكلمة المرور', busy: false });
  // Signing in works here by setting the user, which the next question for the session then finds.
  world.login.mockImplementationOnce(async () => {
    world.user = 'user-1';
  });
  await store.get().login('0944', 'right');
  expect(store.get()).toMatchObject({ error: '', snapshot: { owner: 'user-1' } });
});

test('the session ending by itself clears the screen', async () => {
  const { world, store, start } = await signedIn();
  start();
  // Set before the event, so that a look at the session while handling it finds none.
  world.user = null;
  world.onSession('SIGNED_OUT');
  await settle();
  expect(store.get()).toMatchObject({ snapshot: null, gate: null });
  expect(world.saved.has('private:user-1:snapshot')).toBe(false);
});
