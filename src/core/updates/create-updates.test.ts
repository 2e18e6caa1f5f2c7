/*
 * Runs the real update store together with the real automatic download on a pretend phone.
 * createPhone wires both to the same foreground and lets a test change the network, the clock, the
 * published release and the end of a download. Both are started at once, so a release is looked
 * for before the test does anything. The tests then count calls of prepare, which stand for
 * downloads begun, and read the shown state.
 */
import type { NetworkStatus } from '@/platform/network';
import { createAutomaticDownload } from './create-automatic-download';
import { createUpdates } from './create-updates';
import type { ApkRelease } from './update-state';

const release: ApkRelease = {
  packageName: 'com.tavrel.captain',
  versionName: '2.4.1',
  versionCode: 12,
  minSdk: 24,
  size: 1,
  sha256: 'ab'.repeat(32),
  notes: '',
  url: 'https://downloads.test/package.apk',
};
const wifi: NetworkStatus = { isWifi: true, isConnected: true, isInternetReachable: true, isMetered: false };
const mobile: NetworkStatus = { ...wifi, isWifi: false, isMetered: true };

const damaged = 'فشل التحقق من سلامة ملف التحديث';
const endings: (() => void)[] = [];

/** A phone on Wi-Fi, in the captain's hand, for which a release was just published. */
function createPhone({ supported = true } = {}) {
  // The phone's fields are read at each call, so a test can change them midway. look gives a fresh
  // copy every time, which makes two results identical only if they came from one and the same
  // check.
  const phone = {
    now: 0,
    status: wifi,
    isActive: true,
    found: release,
    /** Ends the running download: without a reason it was a success. */
    finish: (_reason?: string) => {},
    look: jest.fn(async (): Promise<ApkRelease> => ({ ...phone.found })),
    prepare: jest.fn(
      (_: ApkRelease, _onProgress: (percent: number) => void, signal?: AbortSignal): Promise<string> =>
        new Promise((resolve, reject) => {
          // Replaced with every download, so finish ends the latest one; before the first it does
          // nothing.
          phone.finish = (reason) => (reason ? reject(new Error(reason)) : resolve('/package.apk'));
          // A download that is broken off fails like any other; it is the aborted signal that
          // tells the two apart.
          signal?.addEventListener('abort', () => reject(new Error('توقف التنزيل التلقائي')));
        }),
    ),
    install: jest.fn(async () => undefined),
  };
  let tellNetwork = (_status: NetworkStatus) => {};
  // Both the updates and the automatic download listen here, so coming to the foreground looks for
  // a release and tries a download.
  const returns: (() => void)[] = [];
  const foreground = {
    isActive: () => phone.isActive,
    onChange: (listener: () => void) => {
      returns.push(listener);
      return () => undefined;
    },
  };
  const updates = createUpdates({
    supported,
    checkApk: phone.look,
    prepareApk: phone.prepare,
    installPreparedApk: phone.install,
    foreground,
  });
  const automatic = createAutomaticDownload({
    updates,
    clock: { now: () => phone.now },
    foreground,
    network: {
      read: async () => phone.status,
      onChange: (listener) => {
        tellNetwork = listener;
        return () => undefined;
      },
    },
  });
  // The automatic download subscribes first and so hears of the release found by the check that
  // updates.start begins at once.
  endings.push(automatic.start(), updates.start());
  return {
    phone,
    updates,
    automatic,
    shown: updates.state.getState,
    async move(status: NetworkStatus) {
      // Both ways of learning the network must agree: read gives this status, and the listener is
      // told the same.
      phone.status = status;
      tellNetwork(status);
      await settle();
    },
    async open() {
      phone.isActive = true;
      for (const listener of returns) listener();
      await settle();
    },
  };
}

/**
 * An immediate runs after the promise callbacks already queued and those they queue in turn, so
 * chains of settled promises are through by then.
 */
const settle = () => new Promise<void>((resolve) => setImmediate(resolve));

afterEach(() => {
  // Taking the endings out of the list keeps them from being called again after the next test;
  // each phone's check interval stops here.
  for (const end of endings.splice(0)) end();
});

test('a release is downloaded over Wi-Fi by itself, stops on leaving it, and goes on when back', async () => {
  const { phone, automatic, shown, move } = createPhone();
  automatic.allow(true);
  await settle();
  expect(phone.prepare).toHaveBeenCalledTimes(1);
  await move(mobile);
  // Leaving Wi-Fi is no failure: no problem is shown, and the attempt is forgotten, so no rest
  // delays the next one.
  expect(shown()).toMatchObject({ downloading: false, problem: '' });
  await move(wifi);
  expect(phone.prepare).toHaveBeenCalledTimes(2);
  // Back before the download could end.
  void move(mobile);
  // When Wi-Fi is reported, the aborted download still counts as running and nothing new begins.
  // Once it has ended, begin tries again with the latest network change, which gives the third
  // call.
  await move(wifi);
  expect(phone.prepare).toHaveBeenCalledTimes(3);
  phone.finish();
  await settle();
  expect(shown()).toMatchObject({ isReady: true, downloading: false });
});

test.each([
  ['on mobile data', { status: mobile }],
  ['on Wi-Fi that costs', { status: { ...wifi, isMetered: true } }],
  ['on Wi-Fi without internet', { status: { ...wifi, isInternetReachable: false } }],
  ['in the background', { isActive: false }],
])('nothing is downloaded by itself %s, until that changes', async (_, state) => {
  const { phone, automatic, open } = createPhone();
  // Set before anything awaited has gone on, so the first attempt already meets this state. The
  // release is found even in the background, because the first look does not ask for the
  // foreground.
  Object.assign(phone, state);
  automatic.allow(true);
  await settle();
  expect(phone.prepare).not.toHaveBeenCalled();
  phone.status = wifi;
  // Coming to the foreground reads the network anew; no network change is reported here.
  await open();
  expect(phone.prepare).toHaveBeenCalledTimes(1);
});

test('a failed automatic download rests for a quarter of an hour; the captain may try at once', async () => {
  const { phone, updates, automatic, shown, move } = createPhone();
  automatic.allow(true);
  await settle();
  phone.finish(damaged);
  await settle();
  expect(shown().problem).toBe(damaged);
  await move(wifi);
  // The same release failed 0 ms ago on the phone's clock, so it rests even though Wi-Fi is
  // reported again.
  expect(phone.prepare).toHaveBeenCalledTimes(1);

  // A download asked for directly does not pass through the rest, and no abort signal of the
  // automatic one belongs to it. Withdrawing the permission and leaving Wi-Fi therefore do not
  // stop it.
  const own = updates.download(release);
  expect(phone.prepare).toHaveBeenCalledTimes(2);
  automatic.allow(false);
  await move(mobile);
  expect(shown().downloading).toBe(true);
  phone.finish(damaged);
  await own;

  // Exactly 900,000 ms after the attempt the rest is over, since it lasts only while less than
  // that has passed.
  phone.now += 15 * 60_000;
  phone.status = wifi;
  automatic.allow(true);
  await settle();
  expect(phone.prepare).toHaveBeenCalledTimes(3);
});

test('a prepared package belongs to its release, and a failed installation forgets it', async () => {
  const { phone, updates, shown } = createPhone();
  await updates.check();
  const downloaded = updates.download(release);
  phone.finish();
  await downloaded;
  // Same version code, other package: the key differs, so the prepared file does not count for it.
  // It is not forgotten though, and counts again once the first release is back.
  phone.found = { ...release, sha256: 'cd'.repeat(32) };
  await updates.check();
  expect(shown().isReady).toBe(false);
  phone.found = release;
  await updates.check();
  expect(shown().isReady).toBe(true);
  phone.install.mockRejectedValueOnce(new Error(damaged));
  await updates.install();
  expect(shown()).toMatchObject({ isReady: false, installing: false, problem: damaged });
});

test('two checks are one; a failed one keeps what was found; a preview build never asks', async () => {
  const { phone, updates, shown } = createPhone();
  const [first, second] = await Promise.all([updates.check(), updates.check()]);
  // Being the same object proves a single request, as each look gives a new copy.
  expect(second).toBe(first);
  phone.look.mockRejectedValueOnce(new Error('offline'));
  await expect(updates.check()).rejects.toThrow('offline');
  expect(shown()).toMatchObject({ release: first, checking: false });

  const preview = createPhone({ supported: false });
  // The check made by start is covered too: without support it ends before asking.
  expect(await preview.updates.check()).toBeNull();
  expect(preview.phone.look).not.toHaveBeenCalled();
});
