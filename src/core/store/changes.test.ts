/*
 * Checks how the store handles changes, basket marks and preferences when a sign-out, a lost
 * connection or a failing device gets in the way. The shared fixture supplies the store and its
 * `world`; a test holds a load open or makes a read or write fail, then compares the state on
 * screen with what was saved.
 */
import { NetworkError } from '@/core/backend/errors';
import { testItem } from '@/domain/order-fixture';
import { createWorld, deferred, order, settle, signedIn, withOrders } from './captain-store.fixture';

const REFUSED = 'هذه العملية تحتاج اتصالًا وجلسة صالحة';

test('one change at a time, and none that the account has left behind', async () => {
  const { store } = await signedIn();
  const work = deferred();
  const change = store.get().mutate(() => work.promise, withOrders());
  expect(store.get().busy).toBe(true);
  const second = jest.fn();
  await expect(store.get().mutate(second)).rejects.toThrow('انتظر اكتمال العملية الحالية');
  // A refused change must not have begun: its work could already have reached the backend.
  expect(second).not.toHaveBeenCalled();
  await store.get().logout();
  work.resolve();
  await expect(change).rejects.toThrow('تغير الحساب أثناء العملية');
  expect(store.get()).toMatchObject({ snapshot: null, busy: false });
});

test('one whose refresh outlasts the sign-out tells the next captain nothing', async () => {
  const { world, store } = await signedIn();
  const answer = deferred();
  // The change brings no patch, so it waits for a refresh, and this is the load it hangs on.
  world.load.mockReturnValueOnce(answer.promise);
  const change = store.get().mutate(async () => 'أُنشئ الطلب الخاص #1064');
  // By now the work itself is done and only the refresh is open. The sign-out must still keep its
  // message from being handed over.
  await settle();
  const signedOut = store.get().logout();
  answer.resolve();
  await expect(change).rejects.toThrow('تغير الحساب أثناء العملية');
  await signedOut;
});

test('a change without a picture of its own waits for the refresh after it', async () => {
  const { world, store } = await signedIn();
  const answer = deferred();
  world.load.mockReturnValueOnce(answer.promise);
  // This load took its orders before the change, so its answer holds one order. The two expected
  // at the end prove that the change waited for a later load and did not settle for this one.
  void store.get().refresh();
  await settle();
  const change = store.get().mutate(async () => {
    world.orders = [order('one'), order('two')];
    return 'done';
  });
  answer.resolve();
  expect(await change).toBe('done');
  expect(store.get().snapshot?.orders).toHaveLength(2);
});

test('no change without a connection, though the snapshot may be read', async () => {
  const { world, store, start } = await signedIn();
  start();
  await settle();
  world.onNetwork('lost');
  expect(store.get()).toMatchObject({ readonly: true, gate: null });
  // Serves both as the work of a change and as the update of the basket, so one check shows that
  // neither ran.
  const work = jest.fn();
  await expect(store.get().mutate(work)).rejects.toThrow(REFUSED);
  await expect(store.get().savePrepared(work)).rejects.toThrow(
    'تأكيد التجهيز يحتاج اتصالًا ببيانات الطلب الحالية',
  );
  expect(work).not.toHaveBeenCalled();
  // Preferences live on the device and are kept even while changes are refused.
  await store.get().savePreferences({ theme: 'night' });
  expect(world.saved.get('preferences:user-1')).toMatchObject({ theme: 'night' });
});

test('a change that takes an order off the road takes its marks off the basket', async () => {
  const { world, store } = await signedIn();
  // The marks below are keyed by this item id, which ties them to the order on the road.
  const item = { ...testItem('tea', 2), id: 'item' };
  const onRoad = { ...order('one', 'in_delivery'), order_items: [item] };
  await store.get().mutate(async () => undefined, withOrders(onRoad));
  const marks = { item: { product: 'tea', quantity: 2 } };
  await store.get().savePrepared(() => marks);
  expect([store.get().prepared, world.saved.get('private:user-1:prepared')]).toEqual([marks, marks]);
  await store.get().mutate(async () => undefined, withOrders({ ...onRoad, status: 'delivered' }));
  // Gives the clearing time to reach the device, since screen and saved entry are both compared.
  await settle();
  expect([store.get().prepared, world.saved.get('private:user-1:prepared')]).toEqual([{}, {}]);
});

describe('preferences that cannot be read beside a saved day', () => {
  async function unread() {
    // The first store saves a day beside the preferences; the second opens the same entries while
    // its first load and its reading of preferences fail. It therefore shows the saved day with
    // the default theme.
    const before = await signedIn({ entries: { 'preferences:user-1': { theme: 'night' } } });
    const made = createWorld({ entries: Object.fromEntries(before.world.saved) });
    made.world.load.mockRejectedValueOnce(new NetworkError());
    made.world.read.mockImplementation(async (key) => {
      if (key.startsWith('preferences:')) throw new Error('locked');
    });
    await made.store.get().refresh();
    expect(made.store.get()).toMatchObject({ readonly: true, prefs: { theme: 'cedar' } });
    return made;
  }

  test('are read with the next refresh', async () => {
    const { world, store } = await unread();
    // Takes away the failing read; the mock then gives undefined, which the vault awaits without
    // harm.
    world.read.mockReset();
    await store.get().refresh();
    expect(store.get().prefs.theme).toBe('night');
  });

  test('are not overwritten before they were read', async () => {
    const { world, store } = await unread();
    // Saving needs the stored preferences first. Written over the defaults, this change would
    // replace `night` with `cedar`.
    await expect(store.get().savePreferences({ askPlan: false })).rejects.toThrow('locked');
    expect(world.saved.get('preferences:user-1')).toEqual({ theme: 'night' });
    world.read.mockReset();
    await store.get().savePreferences({ askPlan: false });
    // Both values are there: the stored theme was read before the change was laid over it.
    expect(world.saved.get('preferences:user-1')).toMatchObject({ theme: 'night', askPlan: false });
  });
});

test('what the device cannot keep goes back', async () => {
  const { world, store } = await signedIn();
  // Every write fails from here on, so the preferences and the marks each have to return to what
  // they were before.
  world.write.mockRejectedValue(new Error('full'));
  await expect(store.get().savePreferences({ theme: 'night' })).rejects.toThrow('full');
  expect(store.get().prefs.theme).toBe('cedar');
  const marked = store.get().savePrepared(() => ({ item: { product: 'tea', quantity: 1 } }));
  await expect(marked).rejects.toThrow('full');
  expect(store.get().prepared).toEqual({});
});
