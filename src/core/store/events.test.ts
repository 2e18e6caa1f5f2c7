import { NetworkError } from '@/core/backend/errors';
import { deferred, HOUR, settle, signedIn } from './captain-store.fixture';

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
});
afterEach(() => {
  jest.useRealTimers();
});

async function started() {
  const made = await signedIn();
  made.start();
  await settle();
  made.world.load.mockClear();
  return made;
}

test.each<[string, (made: Awaited<ReturnType<typeof started>>) => void]>([
  ['20 seconds', () => jest.advanceTimersByTime(20_000)],
  ['a changed record', ({ world }) => world.onRecords()],
  [
    'a new session',
    ({ world }) => {
      world.onSession('TOKEN_REFRESHED');
      jest.advanceTimersByTime(0);
    },
  ],
  ['the return to the application', ({ world }) => world.onForeground(true)],
  [
    'the return of the connection',
    ({ world }) => {
      world.onNetwork(false);
      world.onNetwork(true);
    },
  ],
])('%s: the day is loaded once more', async (_, happen) => {
  const made = await started();
  happen(made);
  await settle();
  expect(made.world.load).toHaveBeenCalledTimes(1);
  expect(made.store.get().readonly).toBe(false);
});

test('behind another application nothing is asked', async () => {
  const { world } = await started();
  world.isActive = false;
  world.onForeground(false);
  jest.advanceTimersByTime(60_000);
  world.onNetwork(false);
  world.onNetwork(true);
  await settle();
  expect(world.load).not.toHaveBeenCalled();
});

test('a snapshot that grows too old on screen locks until a new one comes', async () => {
  const { world, store } = await started();
  world.load.mockRejectedValueOnce(new NetworkError());
  world.monotonic += 4 * HOUR;
  jest.advanceTimersByTime(1_000);
  expect(store.get()).toMatchObject({ gate: 'checking', readonly: true });
  await settle();
  expect(store.get().gate).toBe('offline');

  const answer = deferred();
  world.load.mockReturnValueOnce(answer.promise);
  world.onNetwork(false);
  world.onNetwork(true);
  expect(store.get().gate).toBe('checking');
  world.now += 4 * HOUR;
  answer.resolve();
  await settle();
  expect(store.get()).toMatchObject({ gate: null, readonly: false });
});

test('the captain on screen decides what is watched, reported and hidden', async () => {
  const { world, store } = await started();
  expect(world.watched).toEqual(['captain of user-1']);
  expect(world.reportVersion).toHaveBeenLastCalledWith('user-1');
  await store.get().savePreferences({ hideNotificationAmounts: false });
  expect(world.hideNotificationAmounts.mock.calls).toEqual([[true], [false]]);
  await store.get().logout();
  expect(world.watched).toEqual([]);
});
