/*
 * Drives the store through the events that followEvents listens to: network reports, session
 * events, foreground changes and timers. Most tests begin from started, a signed-in captain whose
 * first loads are over, then fire an event and look at how often the day is loaded and what
 * readonly and gate become. Answers held open with deferred stand for a line that hangs, so the
 * order of events is fixed by each test.
 */
import { NetworkError } from '@/core/backend/errors';
import { createWorld, deferred, HOUR, settle, signedIn } from './captain-store.fixture';
import type { ConnectionReport } from './connection';

beforeEach(() => {
  // setImmediate stays real, while polls, rechecks and the long start move only when a test
  // advances the clock.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
});
afterEach(() => {
  jest.useRealTimers();
});

async function started() {
  const made = await signedIn();
  made.start();
  await settle();
  // The loads of the sign-in and the start are forgotten, so that a count of one means one load
  // caused by the event under test.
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
      // The session handler defers its refresh with a timeout of zero, which a fake clock runs
      // only when advanced.
      jest.advanceTimersByTime(0);
    },
  ],
  ['the return to the application', ({ world }) => world.onForeground(true)],
  [
    'the return of the connection',
    ({ world }) => {
      // Losing the line asks for nothing; tell gives true for the second report alone, which makes
      // the single load.
      world.onNetwork('lost');
      world.onNetwork('connected');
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
  // Three polls of 20 seconds fall due here, and each is skipped because the application is not
  // active.
  jest.advanceTimersByTime(60_000);
  world.onNetwork('lost');
  world.onNetwork('connected');
  await settle();
  expect(world.load).not.toHaveBeenCalled();
});

describe('a network that blocks the phone’s own check of the internet', () => {
  test('holds nobody up once the backend has answered, until the phone is disconnected', async () => {
    const { world, store } = await started();
    const states: boolean[] = [];
    // Notes readonly twice for each report: at once, and after any load it caused has been
    // answered.
    const tell = async (report: 'unreachable' | 'lost' | 'connected') => {
      world.onNetwork(report);
      states.push(store.get().readonly);
      await settle();
      states.push(store.get().readonly);
    };
    await tell('unreachable');
    // A first doubt makes the day read-only and asks the backend; the answer proves the line,
    // which lifts it.
    expect(states.splice(0)).toEqual([true, false]);
    await tell('unreachable');
    await tell('connected');
    await tell('unreachable');
    // Three reports give six values. The proof outlasts "connected", so even the new doubt after
    // it neither locks nor loads.
    expect(states.splice(0)).toEqual(Array(6).fill(false));
    expect(world.load).toHaveBeenCalledTimes(1);
    await tell('lost');
    await tell('unreachable');
    // "lost" wipes the proof, so the next "unreachable" begins read-only again and needs a fresh
    // answer.
    expect(states).toEqual([true, true, true, false]);
  });

  test('is not proven by an answer to what was asked before', async () => {
    const { world, store } = await started();
    world.onNetwork('unreachable');
    await settle();
    world.onNetwork('lost');
    const answers = [deferred(), deferred()];
    // The first load is asked while the phone is disconnected, the second after the new doubt. An
    // answer counts as proof only if it was asked for during the present doubt, so the first
    // leaves readonly true.
    for (const { promise } of answers) world.load.mockReturnValueOnce(promise);
    void store.get().refresh();
    await settle();
    world.onNetwork('unreachable');
    answers[0]?.resolve();
    await settle();
    expect(store.get().readonly).toBe(true);
    answers[1]?.resolve();
    await settle();
    expect(store.get().readonly).toBe(false);
  });
});

describe('once the line is back', () => {
  /** A refresh on a line that goes before it answers, and comes back. */
  async function hangOn({ world, store }: ReturnType<typeof createWorld>) {
    const lost = deferred();
    world.load.mockImplementationOnce(async () => {
      await lost.promise;
      throw new NetworkError();
    });
    const asked = [store.get().refresh(), store.get().refreshAfterChange()];
    await settle();
    // Taken before mockClear, which would wipe the recorded call along with its abort signal.
    const [signal] = world.load.mock.lastCall ?? [];
    world.load.mockClear();
    world.onNetwork('lost');
    // The return of the line gives up what still hangs, before anything looks at whether the
    // application is active.
    world.onNetwork('connected');
    return { asked, lost, signal };
  }

  test('the day is loaded anew, once, for all who wait for a refresh that hangs on the old one', async () => {
    const { world, store } = await started();
    const { asked, lost, signal } = await hangOn({ world, store, start: () => 0 });
    expect(signal?.aborted).toBe(true);
    // Two callers and the network event itself share one load, and both callers are told it
    // succeeded.
    expect(await Promise.all(asked)).toEqual([true, true]);
    expect(world.load).toHaveBeenCalledTimes(1);
    // The old load fails only now; its error must not reach the state that the new one has filled.
    lost.resolve();
    await settle();
    expect(store.get()).toMatchObject({ readonly: false, error: '' });
  });

  test('so it is for a captain who was in another application meanwhile', async () => {
    const made = await started();
    const { world, store } = made;
    world.isActive = false;
    await hangOn(made);
    // The hanging refresh is ended in the background too, but the new load waits for the return to
    // the foreground.
    expect(world.load).not.toHaveBeenCalled();
    world.isActive = true;
    world.onForeground(true);
    await settle();
    expect(store.get()).toMatchObject({ readonly: false, error: '' });
  });

  test('a start goes on checking, whatever becomes of its first refresh', async () => {
    const made = createWorld();
    const { world, store, start } = made;
    start();
    const { lost } = await hangOn(made);
    const day = deferred();
    world.load.mockReturnValueOnce(day.promise);
    lost.resolve();
    await settle();
    // The first load has failed by now, yet no gate is shown and loading stays true, as its
    // successor is still unanswered.
    expect(store.get()).toMatchObject({ snapshot: null, loading: true, gate: null });
    day.resolve();
    await settle();
    expect(store.get()).toMatchObject({ snapshot: { owner: 'user-1' }, loading: false });
  });
});

test('whoever comes back hours later does not wait for a refresh that hung when they left', async () => {
  const { world, store } = await started();
  world.load.mockReturnValueOnce(deferred().promise);
  void store.get().refresh();
  await settle();
  world.onForeground(false);
  // Longer away than REQUEST_LIMIT, so the return starts anew instead of joining the refresh that
  // hangs.
  world.now += 4 * HOUR;
  world.onForeground(true);
  await settle();
  expect(store.get()).toMatchObject({ readonly: false, gate: null });
});

test('a session that ends while a refresh hangs does not hold up the next sign-in', async () => {
  const { world, store } = await started();
  world.load.mockReturnValueOnce(deferred().promise);
  void store.get().refresh();
  await settle();
  world.user = null;
  world.onSession('SIGNED_OUT');
  // Lets the refresh that the sign-out put off with a zero timeout begin before the next captain
  // signs in.
  await jest.advanceTimersByTimeAsync(0);
  world.user = 'user-2';
  void store.get().login('0944', 'right');
  await settle();
  expect(store.get()).toMatchObject({ snapshot: { owner: 'user-2' }, busy: false });
});

test('a reading of the network that comes late does not overwrite a newer event', async () => {
  const { world, store } = await started();
  const reading = deferred<ConnectionReport>();
  world.readNetwork.mockReturnValueOnce(reading.promise);
  world.onForeground(true);
  // This event raises the count of reports, so the reading begun before it is dropped when it says
  // "lost".
  world.onNetwork('connected');
  reading.resolve('lost');
  await settle();
  expect(store.get().readonly).toBe(false);
});

test.each(['lost', 'unreachable'] as const)(
  'a phone that knows it is offline (%s) shows the saved day at once, though the network lets it wait',
  async (report) => {
    const before = await signedIn();
    // A new start on the same phone: the entries saved by the earlier world are carried over. No
    // timer is advanced, so it is the network reading that brings up the saved day, not the
    // three-second limit.
    const { world, store, start } = createWorld({ entries: Object.fromEntries(before.world.saved) });
    world.readSession.mockReturnValue(deferred().promise);
    world.readNetwork.mockResolvedValue(report);
    start();
    await settle();
    expect(store.get()).toMatchObject({ snapshot: { owner: 'user-1' }, readonly: true, gate: null });
  },
);

test('a start on a line that is connected but dead shows the saved day after three seconds', async () => {
  const before = await signedIn();
  const { world, store, start } = createWorld({ entries: Object.fromEntries(before.world.saved) });
  const answer = deferred();
  world.load.mockReturnValueOnce(answer.promise);
  start();
  await jest.advanceTimersByTimeAsync(2_999);
  expect(store.get()).toMatchObject({ snapshot: null, loading: true });
  // 2,999 and 1 make exactly the 3,000 ms after which a start that is still loading shows the
  // saved day.
  await jest.advanceTimersByTimeAsync(1);
  expect(store.get()).toMatchObject({ snapshot: { owner: 'user-1' }, readonly: true, loading: false });
  answer.resolve();
  await settle();
  expect(store.get()).toMatchObject({ readonly: false, error: '' });
});

test('a snapshot that grows too old on screen locks until a new one comes', async () => {
  const { world, store } = await started();
  world.load.mockRejectedValueOnce(new NetworkError());
  // The next one-second recheck finds the snapshot too old, locks it and asks; the refused load
  // then turns "checking" into "offline".
  world.monotonic += 4 * HOUR;
  jest.advanceTimersByTime(1_000);
  expect(store.get()).toMatchObject({ gate: 'checking', readonly: true });
  await settle();
  expect(store.get().gate).toBe('offline');

  const answer = deferred();
  world.load.mockReturnValueOnce(answer.promise);
  world.onNetwork('lost');
  world.onNetwork('connected');
  expect(store.get().gate).toBe('checking');
  // now and monotonic have both moved by four hours before the new day arrives.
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
  // The first call comes from the start, which passes on the present value; the second comes from
  // the change.
  expect(world.hideNotificationAmounts.mock.calls).toEqual([[true], [false]]);
  await store.get().logout();
  expect(world.watched).toEqual([]);
});
