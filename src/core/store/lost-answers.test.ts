/*
 * Follows changes whose answer is lost to a NetworkError, so that nobody knows whether the server
 * made them. The store then looks for the change in a refreshed day with the trace's find: what it
 * finds in time becomes the result of the call, and what it finds after the call has failed goes
 * to late. The tests vary whether the change was made, how long the line stays dead and who is
 * signed in by then.
 */
import { NetworkError } from '@/core/backend/errors';
import { deferred, order, settle, signedIn, withOrders } from './captain-store.fixture';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

/** A captain who delivers an order, and whose line breaks before the answer comes. */
async function deliver({ isMade, isLineDead = false }: { isMade: boolean; isLineDead?: boolean }) {
  const { world, store } = await signedIn();
  const late = jest.fn();
  if (isLineDead) world.load.mockRejectedValue(new NetworkError());
  const work = async (): Promise<string> => {
    // The server's day changes before the error is thrown, as when only the answer is lost.
    // Without isMade the error is the same and the day stays as it was.
    if (isMade) world.orders = [order('one', 'delivered')];
    throw new NetworkError();
  };
  const ended = jest.fn();
  // Gives false while the order is not delivered, which counts as not found.
  const find = jest.fn(({ orders }) => orders[0]?.status === 'delivered' && 'found');
  // One mock takes both endings, so its argument tells them apart: "found" for success, a
  // NetworkError for failure.
  store.get().mutate(work, withOrders(), { find, late }).then(ended, ended);
  await settle();
  return { world, store, ended, late };
}

test('a change that was recorded ends as a success, with its result from the refreshed day', async () => {
  const { store, ended, late } = await deliver({ isMade: true });
  expect(ended).toHaveBeenCalledWith('found');
  expect(store.get()).toMatchObject({ busy: false, readonly: false });
  // The call itself gave the result, so telling it a second time through late would be wrong.
  expect(late).not.toHaveBeenCalled();
});

test('one that was not fails, and can be made again at once', async () => {
  const { store, ended } = await deliver({ isMade: false });
  expect(ended).toHaveBeenCalledWith(expect.any(NetworkError));
  expect(store.get()).toMatchObject({ busy: false, readonly: false });
});

test('while nobody knows, nothing else goes out; the next day tells', async () => {
  const { world, store, ended, late } = await deliver({ isMade: true, isLineDead: true });
  // The search goes on for ten seconds: at nine the call is still open and at ten it fails with
  // the first error.
  await jest.advanceTimersByTimeAsync(9_000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1_000);
  expect(ended).toHaveBeenCalledWith(expect.any(NetworkError));
  expect(store.get()).toMatchObject({ busy: false, readonly: true });

  world.load.mockReset();
  await store.get().refresh();
  await settle();
  // The call has already been rejected, so late is the one way left to tell the captain.
  expect(late).toHaveBeenCalledWith('found');
  expect(store.get().readonly).toBe(false);
});

test('a short interruption is waited out', async () => {
  const { world, ended } = await deliver({ isMade: true, isLineDead: true });
  world.load.mockReset();
  // The test asks for no refresh itself; the search tries again on its own and succeeds within its
  // ten seconds.
  await jest.advanceTimersByTimeAsync(2_000);
  expect(ended).toHaveBeenCalledWith('found');
});

test('other changes wait meanwhile', async () => {
  const { world, store } = await signedIn();
  // The load that should tell what became of the change hangs, which keeps the first settle
  // undecided.
  world.load.mockReturnValueOnce(deferred().promise);
  const lost = async () => {
    throw new NetworkError();
  };
  const trace = { find: () => undefined, late: jest.fn() };
  store
    .get()
    .settle(lost, trace)
    .catch(() => undefined);
  await settle();
  const other = jest.fn();
  await expect(store.get().mutate(other)).rejects.toThrow('انتظر اكتمال العملية الحالية');
  // settle checks no mutating flag of its own, so this refusal comes from answerTo.
  await expect(store.get().settle(other, trace)).rejects.toThrow('انتظر اكتمال العملية الحالية');
  expect(other).not.toHaveBeenCalled();
});

test('a change that the server makes late is told once, each of two', async () => {
  const { world, store } = await signedIn();
  const lates = [jest.fn(), jest.fn()];
  const traces = lates.map((late, index) => ({
    // The first trace waits for a second order and the other for a third, so they are found on
    // different days.
    find: ({ orders }: { orders: unknown[] }) => orders[index + 1] !== undefined,
    late,
  }));
  // Holds both until each is under way; one begun after the other had lost its answer would be
  // refused.
  const answers = deferred();
  const lost = async () => {
    await answers.promise;
    throw new NetworkError();
  };
  const ended = Promise.allSettled([
    store.get().mutate(lost, undefined, traces[0]),
    ...traces.slice(1).map((trace) => store.get().settle(lost, trace)),
  ]);
  answers.resolve();
  expect((await ended).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  for (const id of ['two', 'three', 'four']) {
    world.orders = [...world.orders, order(id)];
    await store.get().refresh();
    await settle();
  }
  // Three refreshes, yet each late is called once: a trace that was told is dropped.
  expect(lates.map((late) => late.mock.calls)).toEqual([[[true]], [[true]]]);
});

test('once the captain makes it again, only that is told', async () => {
  const { world, store, ended, late } = await deliver({ isMade: false });
  expect(ended).toHaveBeenCalledWith(expect.any(NetworkError));
  // This second attempt makes the day match the first trace, whose find would now succeed. Its
  // late stays silent because the new attempt has replaced it.
  const again = jest.fn(async () => {
    world.orders = [order('one', 'delivered')];
  });
  await store.get().mutate(again, undefined, { find: () => undefined, late });
  await store.get().refresh();
  await settle();
  expect(late).not.toHaveBeenCalled();
});

test('a change inside another is looked for once', async () => {
  const { world, store } = await signedIn();
  world.load.mockRejectedValue(new NetworkError());
  const trace = { find: () => undefined, late: () => undefined };
  const lost = async () => {
    throw new NetworkError();
  };
  const ended = jest.fn();
  store
    .get()
    .mutate(() => store.get().settle(lost, trace), undefined, trace)
    .catch(ended);
  // Inner and outer change both carry a trace. If the outer one searched again after the inner
  // gave up, the call would still be open at ten seconds.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(ended).toHaveBeenCalledWith(expect.any(NetworkError));
});

describe('what a captain left unknown', () => {
  // With 0 the captain leaves while the search still runs, with 10,000 after it has given up.
  test.each([0, 10_000])(
    'says nothing to the next, and holds them up no more (after %d ms)',
    async (passed) => {
      const { world, store, ended, late } = await deliver({ isMade: true, isLineDead: true });
      await jest.advanceTimersByTimeAsync(passed);
      await store.get().logout();
      expect(ended).toHaveBeenCalledWith(expect.any(NetworkError));
      world.load.mockReset();
      world.user = 'user-2';
      await store.get().login('0944', 'right');
      await jest.advanceTimersByTimeAsync(10_000);
      expect(store.get()).toMatchObject({ snapshot: { owner: 'user-2' }, readonly: false });
      // A search still pending for the first captain would refuse this change. late stays silent
      // although the order is recorded as delivered.
      await expect(store.get().mutate(async () => 'done')).resolves.toBe('done');
      expect(late).not.toHaveBeenCalled();
    },
  );

  test('does so too when the line breaks only then', async () => {
    const { world, store } = await signedIn();
    const answer = deferred();
    const find = jest.fn();
    const lost = store.get().settle(
      async () => {
        await answer.promise;
        throw new NetworkError();
      },
      { find, late: find },
    );
    // The work is still waiting when the captain leaves, so its error arrives under the next one.
    await store.get().logout();
    world.user = 'user-2';
    await store.get().login('0944', 'right');
    answer.resolve();
    // The caller gets the error of the work itself, since the account check in settle comes after
    // a successful answer.
    await expect(lost).rejects.toThrow(NetworkError);
    await store.get().refresh();
    // find serves as late too, so one expectation shows that nothing was looked for and nothing
    // told.
    expect(find).not.toHaveBeenCalled();
  });
});
