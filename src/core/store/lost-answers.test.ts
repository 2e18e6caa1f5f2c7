import { NetworkError } from '@/core/backend/errors';
import { order, settle, signedIn, withOrders } from './captain-store.fixture';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

/** A captain who delivers an order, and whose line breaks before the answer comes. */
async function deliver({ isMade, isLineDead = false }: { isMade: boolean; isLineDead?: boolean }) {
  const { world, store } = await signedIn();
  const late = jest.fn();
  if (isLineDead) world.load.mockRejectedValue(new NetworkError());
  const work = async (): Promise<string> => {
    if (isMade) world.orders = [order('one', 'delivered')];
    throw new NetworkError();
  };
  const ended = jest.fn();
  const find = jest.fn(({ orders }) => orders[0]?.status === 'delivered' && 'found');
  store.get().mutate(work, withOrders(), { find, late }).then(ended, ended);
  await settle();
  return { world, store, ended, late };
}

test('a change that was recorded ends as a success, with its result from the refreshed day', async () => {
  const { store, ended, late } = await deliver({ isMade: true });
  expect(ended).toHaveBeenCalledWith('found');
  expect(store.get()).toMatchObject({ busy: false, readonly: false });
  expect(late).not.toHaveBeenCalled();
});

test('one that was not fails, and can be made again at once', async () => {
  const { store, ended } = await deliver({ isMade: false });
  expect(ended).toHaveBeenCalledWith(expect.any(NetworkError));
  expect(store.get()).toMatchObject({ busy: false, readonly: false });
});

test('while nobody knows, nothing else goes out; the next day tells', async () => {
  const { world, store, ended, late } = await deliver({ isMade: true, isLineDead: true });
  await jest.advanceTimersByTimeAsync(9_000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1_000);
  expect(ended).toHaveBeenCalledWith(expect.any(NetworkError));
  expect(store.get()).toMatchObject({ busy: false, readonly: true });

  world.load.mockReset();
  await store.get().refresh();
  await settle();
  expect(late).toHaveBeenCalledWith('found');
  expect(store.get().readonly).toBe(false);
});

test('a short interruption is waited out', async () => {
  const { world, ended } = await deliver({ isMade: true, isLineDead: true });
  world.load.mockReset();
  await jest.advanceTimersByTimeAsync(2_000);
  expect(ended).toHaveBeenCalledWith('found');
});

test('what a captain left unknown says nothing to the next', async () => {
  const { world, store, late } = await deliver({ isMade: true, isLineDead: true });
  await jest.advanceTimersByTimeAsync(10_000);
  world.load.mockReset();
  world.user = 'user-2';
  await store.get().refresh();
  await settle();
  expect(store.get()).toMatchObject({ snapshot: { owner: 'user-2' }, readonly: false });
  expect(late).not.toHaveBeenCalled();
});
