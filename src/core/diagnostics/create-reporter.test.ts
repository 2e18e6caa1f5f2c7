/*
 * Runs the reporter against a storage held in memory and a send function chosen by the test, under
 * fake timers. The tests cover the growing pauses between attempts, the limits on number and age,
 * the account a record is sent under, and the order after a restart. A restart is played by
 * stopping one reporter and starting another with the text that the first one stored.
 */
import { createReporter, type ReporterOptions } from './create-reporter';
import type { DiagnosticEvent } from './diagnostic-event';

const info = {
  app: 'captain',
  platform: 'android',
  version: '1.0.0',
  build: 1,
  environment: 'production',
  commit: null,
  os: 'android-34',
  device: 'unknown',
};

/**
 * The storage object is handed out as well, because its text changes with each write and a later
 * reporter has to start from the latest one.
 */
function start(send: ReporterOptions['send'], stored: string | null = null) {
  const storage = { text: stored };
  const reporter = createReporter({
    info,
    storage: {
      get: async () => storage.text,
      set: async (_key, text) => {
        storage.text = text;
      },
    },
    send,
  });
  return { reporter, storage };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what cannot be sent waits longer each time, and survives a restart', async () => {
  // Without the random share the pauses are exact: 1000 * 2 ** failures gives 2 s after the first
  // refusal and 32 s after the fifth; the sixth would give 64 s and is cut to 60 s.
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const refuse = jest.fn(async () => false);
  const { reporter, storage } = start(refuse);
  await jest.advanceTimersByTimeAsync(0);
  reporter.capture(new Error('lost'));
  await jest.advanceTimersByTimeAsync(0);
  for (const [index, seconds] of [2, 4, 8, 16, 32, 60, 60].entries()) {
    await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
    expect(refuse).toHaveBeenCalledTimes(index + 1);
    await jest.advanceTimersByTimeAsync(1);
    expect(refuse).toHaveBeenCalledTimes(index + 2);
  }
  reporter.stop();

  const sent: (string | null)[] = [];
  // push returns the new length, which is at least 1, so this send reports success.
  const later = start(async ({ event_id }) => Boolean(sent.push(event_id)), storage.text);
  await jest.advanceTimersByTimeAsync(0);
  expect(sent).toHaveLength(1);
  expect(later.reporter.status()).toEqual({ pending: 0, dropped: 0, loaded: true });
});

test('forty records at most, none older than a week', async () => {
  const { reporter, storage } = start(async () => false);
  await reporter.ready;
  // The queue holds 40, so the two oldest of these 42 give way and are counted as dropped.
  for (let index = 0; index < 42; index += 1) reporter.capture(new Error());
  await jest.advanceTimersByTimeAsync(0);
  expect(reporter.status()).toMatchObject({ pending: 40, dropped: 2 });
  reporter.stop();
  // The records are now exactly a week old, which is already too old: an entry is kept only while
  // its age is below the limit.
  jest.setSystemTime(Date.now() + 7 * 24 * 60 * 60_000);
  const later = start(async () => false, storage.text);
  await later.reporter.ready;
  expect(later.reporter.status().pending).toBe(0);
});

test('a record goes out under the account that it happened to, or under none', async () => {
  const sent: [DiagnosticEvent, string | null][] = [];
  let isOnline = false;
  const { reporter } = start(async (event, actor) => isOnline && Boolean(sent.push([event, actor])));
  await reporter.ready;
  reporter.identify('ahmad');
  // The operation is no safe word, so it stays at startup, while the route is taken over.
  reporter.context({ route: 'screen_orders', operation: 'api_key_rotate' });
  reporter.capture(new TypeError('x'), { category: 'api_failure' });
  reporter.identify('huda');
  reporter.capture(new Error('y'));
  isOnline = true;
  await jest.advanceTimersByTimeAsync(3_000);
  // The first record's owner is no longer the one signed in when it is sent, so it goes out under
  // null and not under the new account.
  expect(sent.map(([event, actor]) => [event.error_type, event.route, event.operation, actor])).toEqual([
    ['TypeError', 'screen_orders', 'startup', null],
    ['Error', 'screen_orders', 'startup', 'huda'],
  ]);
});

test('a failure from before the queue was read goes behind it, under the installation it belongs to', async () => {
  const first = start(async () => false);
  first.reporter.capture(new Error(), { operation: 'yesterday' });
  await jest.advanceTimersByTimeAsync(0);
  first.reporter.stop();

  const sent: DiagnosticEvent[] = [];
  const later = start(async (event) => Boolean(sent.push(event)), first.storage.text);
  // Nothing was awaited since the start, so the stored queue is not loaded yet. The queue's add
  // waits for it, which puts this record behind the stored one and replaces the temporary
  // installation it was made with.
  later.reporter.capture(new Error(), { operation: 'today' });
  await jest.advanceTimersByTimeAsync(0);
  expect(sent.map(({ operation }) => operation)).toEqual(['yesterday', 'today']);
  expect(sent[1]?.installation).toBe(sent[0]?.installation);
});
