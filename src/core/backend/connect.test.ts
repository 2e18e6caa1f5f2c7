/*
 * Runs the real client and transport over a made-up network, to check how a session is read,
 * renewed and given up. A test hands `fakeBackend` a function that answers requests and, where
 * needed, a device map with a session in it, then looks at the outcome, the recorded requests or
 * the map. Time is faked, so the tests step past the limits and pauses of the transport by hand. A
 * promise that is expected to fail while time moves gets its handler before the timers advance.
 */
import { AccessError, NetworkError } from './errors';
import { type Answering, fakeBackend, json, PUBLIC_KEY, type SentRequest } from './fake-backend';

const seconds = () => Math.floor(Date.now() / 1000);

/**
 * The `sub` in the token equals `user.id`, which `isTokenOf` compares before it accepts a renewal.
 * A negative `expiresIn` gives a session that has already ended.
 */
const session = (expiresIn: number) => ({
  access_token: `token.${btoa(JSON.stringify({ sub: 'u', exp: seconds() + expiresIn }))}.signature`,
  refresh_token: 'refresh',
  token_type: 'bearer',
  expires_in: 3600,
  expires_at: seconds() + expiresIn,
  user: { id: 'u', email: 'a@b.c' },
});

const stored = (expiresIn: number) => new Map([['session', JSON.stringify(session(expiresIn))]]);

/**
 * These words match nothing that `toError` looks for, so a `NetworkError` from an operation proves
 * that the transport put its own words in their place.
 */
const lost: Answering = () => {
  throw new TypeError('Unable to resolve host');
};

beforeEach(() => {
  jest.useFakeTimers();
  // The client writes every failed refresh to the console.
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('reading an expired session without a connection fails at once, and works as soon as the network is back', async () => {
  let isOnline = false;
  const refreshed = session(3600);
  const { currentSession } = fakeBackend(
    (request) => (isOnline ? json(refreshed) : lost(request)),
    stored(-10),
  );
  // No timer is advanced here: the first lost attempt calls `onRefreshLost`, which rejects whoever
  // waits in `answered`, while the refresh itself goes on trying.
  await expect(currentSession()).rejects.toThrow(NetworkError);

  // The client gives up after half a minute, and would then remember that for another one.
  await jest.advanceTimersByTimeAsync(35_000);
  isOnline = true;
  // `answered` clears the remembered failure before it asks, so a new refresh goes out at once.
  await expect(currentSession()).resolves.toMatchObject({ access_token: refreshed.access_token });
});

test('a new session lasts its time on a phone whose clock is fast by hours', async () => {
  const byTheServer = session(3600);
  // If the server's session ends at T+3600, the phone now reads T+7200. With the server's
  // `expires_at` kept, the new session would look ended and the second read would send another
  // refresh. The transport drops it, so the client counts 3600 seconds from the phone's own time.
  jest.setSystemTime((byTheServer.expires_at + 3600) * 1000);
  const { currentSession, sent } = fakeBackend(() => json(byTheServer), stored(-10));
  await currentSession();
  await expect(currentSession()).resolves.toMatchObject({ expires_at: seconds() + 3600 });
  expect(sent).toHaveLength(1);
});

test('a busy server does not sign the captain out', async () => {
  const device = stored(-10);
  // The transport treats a 429 to a refresh as no answer and tries again, so the client sees a
  // lost connection and keeps the stored session.
  const { currentSession } = fakeBackend(() => json({ msg: 'Too many requests' }, 429), device);
  await expect(currentSession()).rejects.toThrow(NetworkError);
  await jest.advanceTimersByTimeAsync(35_000);
  expect(device.has('session')).toBe(true);
});

test('a captain whose session cannot be refreshed is no stranger to the backend', async () => {
  const { api, sent } = fakeBackend(lost, stored(-10));
  const order = expect(api.order('o', 'c')).rejects.toThrow(NetworkError);
  await jest.advanceTimersByTimeAsync(35_000);
  await order;
  // The client falls back to the public key here, and `refuseStranger` stops the request because
  // the device still holds a session.
  expect(sent.filter(({ path }) => path.startsWith('/rest/'))).toEqual([]);
});

describe('a token that the phone still trusts and the server does not', () => {
  const renewed = { ...session(3600), access_token: 'renewed', refresh_token: 'next' };
  const isRenewal = ({ path }: SentRequest) => path.startsWith('/auth/v1/token');
  const isRenewed = ({ headers }: SentRequest) => headers.get('authorization') === 'Bearer renewed';
  // Storage reports an expired token as a 400 with the real status in its body, the other services
  // as a plain 401. `isExpired` has to recognise both.
  const expired = ({ path }: SentRequest) =>
    path.startsWith('/storage/')
      ? json({ statusCode: '401', error: 'Unauthorized', message: 'jwt expired' }, 400)
      : json({ code: 'PGRST303', message: 'JWT expired' }, 401);

  test('is renewed once for all who were refused with it, and each request is repeated once', async () => {
    const device = stored(3600);
    const { api, client, sent } = fakeBackend((request) => {
      if (isRenewal(request)) return json(renewed);
      return isRenewed(request) ? json({ Id: 'file', Key: 'photos/a.png' }) : expired(request);
    }, device);
    // Not awaited yet, so that the upload and the two operations are refused with the same old
    // token and share one renewal.
    const file = client.storage.from('photos').upload('a.png', new Uint8Array(1));
    await Promise.all([api.resumeOrder('o'), api.resumeOrder('p')]);
    expect((await file).error).toBeNull();
    await api.resumeOrder('q');
    expect(sent.filter(isRenewal)).toHaveLength(1);
    // The upload, `o` and `p` go out twice each, which makes six; `q` already carries the renewed
    // token and goes out once.
    expect(sent.filter((request) => !isRenewal(request))).toHaveLength(7);
    expect(device.get('session')).toContain('renewed');
  });

  // Each row holds the answer to the renewal, the error expected, and how often the operation
  // itself is sent. It is sent twice only if the renewal yields a token for the same user; a
  // second refusal then stands, so there is no loop.
  test.each<[string, Answering, Error, number]>([
    ['still refused', () => json(renewed), new AccessError(), 2],
    [
      'when the session has ended',
      () => json({ error_code: 'refresh_token_not_found' }, 400),
      new AccessError(),
      1,
    ],
    ['without an answer', lost, new NetworkError(), 1],
    [
      'when somebody else has signed in since',
      () => json({ ...renewed, user: { id: 'the next captain' } }),
      new AccessError(),
      1,
    ],
  ])('%s', async (_, renewal, expected, tries) => {
    const { api, sent } = fakeBackend(
      (request) => (isRenewal(request) ? renewal(request) : expired(request)),
      stored(3600),
    );
    const failure = await api.resumeOrder('o').catch((error) => error);
    expect(failure).toBeInstanceOf(expected.constructor);
    expect(sent.filter((request) => !isRenewal(request))).toHaveLength(tries);
  });

  // Only a 401 counts as an expired token; a 403 goes straight to `toError`.
  test('a refused right renews nothing', async () => {
    const { api, sent } = fakeBackend(() => json({ code: '42501', message: 'denied' }, 403), stored(3600));
    await expect(api.resumeOrder('o')).rejects.toThrow(AccessError);
    expect(sent).toHaveLength(1);
  });
});

test('a session that takes long to renew is waited for', async () => {
  // 50 seconds is past the 30 of `REFRESH_LIMIT`, but that limit is looked at only after an
  // attempt fails. The attempt itself may take 60.
  const { currentSession } = fakeBackend(
    () => new Promise((resolve) => setTimeout(() => resolve(json(session(3600))), 50_000)),
    stored(-10),
  );
  const current = currentSession();
  await jest.advanceTimersByTimeAsync(50_000);
  await expect(current).resolves.toMatchObject({ refresh_token: 'refresh' });
});

test('a renewal that hangs begins anew on a new line, for whoever waits for it and for whoever asks then', async () => {
  let isDead = true;
  const { currentSession, leaveLine } = fakeBackend(
    () => (isDead ? new Promise<Response>(() => {}) : json(session(3600))),
    stored(-10),
  );
  const before = currentSession();
  // Already past `REFRESH_LIMIT`. The loop checks for an aborted line before it checks that limit,
  // so the refresh still starts over, without telling those who wait.
  await jest.advanceTimersByTimeAsync(40_000);
  isDead = false;
  leaveLine();
  const asked = Promise.all([before, currentSession()]);
  // The old line is aborted `LAST_CHANCE` after `leaveLine`, which is these 3 seconds.
  await jest.advanceTimersByTimeAsync(3000);
  expect(await asked).toMatchObject([{ user: {} }, { user: {} }]);
});

test('a renewal that is being answered is not asked for again on a new line', async () => {
  const { currentSession, leaveLine, sent } = fakeBackend(
    () => new Promise((resolve) => setTimeout(() => resolve(json(session(3600))), 2000)),
    stored(-10),
  );
  const current = currentSession();
  await jest.advanceTimersByTimeAsync(1000);
  // The old line would be aborted at 4 seconds, but the answer comes at 2, so the refresh token is
  // not sent a second time.
  leaveLine();
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(current).resolves.toMatchObject({ user: {} });
  expect(sent).toHaveLength(1);
});

test('a line that is back is found soon, however long it was gone', async () => {
  let isOnline = false;
  const { currentSession } = fakeBackend(
    (request) => (isOnline ? json(session(3600)) : lost(request)),
    stored(-10),
  );
  await expect(currentSession()).rejects.toThrow(NetworkError);
  // Pauses double from 200 ms and stop at 3 seconds, so attempts fall at 0, 0.2, 0.6, 1.4, 3, 6
  // seconds and so on to 18 and 21. The next one is at most 3 seconds away.
  await jest.advanceTimersByTimeAsync(20_000);
  isOnline = true;
  const current = currentSession();
  await jest.advanceTimersByTimeAsync(3000);
  await expect(current).resolves.toMatchObject({ user: {} });
});

test('a sign-out waits for no renewal that hangs', async () => {
  const device = stored(-10);
  const { client, currentSession, leaveLine } = fakeBackend(() => new Promise<Response>(() => {}), device);
  currentSession().catch(() => {});
  await jest.advanceTimersByTimeAsync(1000);
  // Must come before the line is aborted: the loop then finds no session and ends the refresh with
  // a 400. With a session left, it would send another request that hangs, and the sign-out would
  // wait behind it.
  device.clear();
  leaveLine();
  const ended = jest.fn();
  void client.auth.signOut({ scope: 'local' }).then(ended);
  await jest.advanceTimersByTimeAsync(4000);
  expect(ended).toHaveBeenCalled();
});

test('without a session the public key may ask', async () => {
  const { client, sent } = fakeBackend(() => json({ icon: 'eid' }));
  const { data } = await client.rpc('app_brand_logo', { p_app: 'captain' });
  expect(data).toEqual({ icon: 'eid' });
  expect(sent[0]?.headers.get('authorization')).toBe(`Bearer ${PUBLIC_KEY}`);
});

test('a table is read once on a dead line', async () => {
  // The stored session is still valid, so the one request is the read itself and no refresh.
  const { api, sent } = fakeBackend(lost, stored(3600));
  await expect(api.order('o', 'c')).rejects.toThrow(NetworkError);
  expect(sent).toHaveLength(1);
});

test.each([
  ['a request', 60_000, '/rest/v1/rpc/captain_resume_order'],
  ['an upload', 180_000, '/storage/v1/object/photos/a.png'],
])('%s that is never answered ends', async (_, limit, path) => {
  const { api, client, sent } = fakeBackend(() => new Promise<Response>(() => {}), stored(3600));
  const upload = () => client.storage.from('photos').upload('a.png', new Uint8Array(1));
  const isUpload = path.startsWith('/storage');
  let outcome: unknown;
  // The storage client resolves with an `error` field where an operation rejects; both are turned
  // into a plain value.
  const work = isUpload ? upload().then(({ error }) => error) : api.resumeOrder('o').catch((error) => error);
  void work.then((result) => {
    outcome = result;
  });
  // One millisecond before the limit the request must still be pending, and the next one must end
  // it.
  await jest.advanceTimersByTimeAsync(limit - 1);
  expect(sent.map((request) => request.path)).toEqual([path]);
  expect(outcome).toBeUndefined();
  await jest.advanceTimersByTimeAsync(1);
  expect(outcome).toBeInstanceOf(isUpload ? Error : NetworkError);
});
