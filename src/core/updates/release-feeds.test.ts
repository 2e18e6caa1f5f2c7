/*
 * Checks the rules for a single manifest first, then the race between feeds. Both parts build
 * their input from one valid manifest and change a single detail, so a refusal can be traced to
 * that detail. The race runs on fake timers against a fake `fetch`.
 */
import { checkReleaseFeeds, type ReleaseSource, releaseFromManifest } from './release-feeds';

const source: ReleaseSource = {
  packageName: 'com.tavrel.captain',
  origins: ['https://downloads.test'],
  repository: 'https://code.test/tavrel/captain',
};
const sha256 = 'ab'.repeat(32);

/**
 * `change` overrides fields of the captain's entry only, never the outer manifest.
 */
const manifest = (change: object = {}, versionCode = 12) => ({
  schema: 1,
  sourceCommit: 'c'.repeat(40),
  apps: {
    captain: {
      packageName: 'com.tavrel.captain',
      versionName: '2.4.1',
      versionCode,
      minSdk: 24,
      size: 15_000_000,
      sha256,
      notes: '',
      url: `https://downloads.test/downloads/releases/2.4.1/${sha256}/tavrel.apk`,
      ...change,
    },
  },
});

const asset = 'https://code.test/tavrel/captain/releases/download/v2/Tavrel-2.4.1.apk';

// Port 443 passes because URL parsing drops the default port. The name with `2x4.1` shows that the
// version's dots are matched literally. The empty fragment is visible only in the raw address, and
// the large package is one byte over 100 MiB.
test.each([
  ['the asset of the public repository', { url: asset }, true],
  ['the explicit port 443', { url: asset.replace('code.test', 'code.test:443') }, true],
  ['another port', { url: asset.replace('code.test', 'code.test:8443') }, false],
  ['another version in the file name', { url: asset.replace('2.4.1', '2x4.1') }, false],
  ['a query', { url: `${asset}?x=1` }, false],
  ['an empty fragment', { url: `${asset}#` }, false],
  ['credentials', { url: asset.replace('https://', 'https://me@') }, false],
  ['plain http', { url: asset.replace('https', 'http') }, false],
  ['another host', { url: asset.replace('code.test', 'code.test.evil') }, false],
  ['another application', { packageName: 'com.other' }, false],
  ['a package too large', { size: 104_857_601 }, false],
  ['four parts in the version', { versionName: '1.2.3.4' }, false],
  ['no notes', { notes: undefined }, false],
])('a release with %s', (_, change, isValid) => {
  expect(releaseFromManifest(manifest(change), 0, 99, source) !== null).toBe(isValid);
});

/** Feeds by their address, each with its answer and the milliseconds that it takes; others never answer. */
function answering(feeds: Record<string, { after?: number; text: string }>) {
  const aborted: string[] = [];
  const request: typeof fetch = (input, init) =>
    new Promise((resolve, reject) => {
      const address = String(input);
      const feed = feeds[address];
      // Runs for answered requests too: the rejection then has no effect, but the address is still
      // recorded.
      init?.signal?.addEventListener('abort', () => {
        aborted.push(address);
        reject(new Error('aborted'));
      });
      if (feed) setTimeout(() => resolve(new Response(feed.text)), feed.after ?? 0);
    });
  return { request, aborted };
}

const feed = (change: object, code: number, after = 0) => ({
  after,
  text: JSON.stringify(manifest(change, code)),
});
const unread = 'تعذّر البحث عن تحديث. تحقّق من اتصالك وحاول مجددًا.';
/**
 * One character over the limit. Trailing spaces keep the JSON valid, so only the length can cause
 * the refusal.
 */
const bloated = { text: JSON.stringify(manifest()).padEnd(65_537) };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Version 11 is installed on API level 29. In the first case 12 beats 13 because it arrives 100 ms
// earlier: arrival decides, not the higher number. Where `b` is absent it stays silent until the
// time runs out.
test.each([
  ['the first newer release to arrive', { a: feed({}, 13, 200), b: feed({}, 12, 100) }, 12],
  ['a later one when the first is not newer', { a: feed({}, 11), b: feed({}, 12, 100) }, 12],
  ['nothing when what is installed is the newest', { a: feed({}, 11) }, null],
  ['nothing when the release needs a newer system', { a: feed({ minSdk: 30 }, 12) }, null],
  ['a failure when no manifest obeys the rules', { a: feed({ size: 0 }, 12), b: { text: '<html>' } }, unread],
  ['a failure when the manifest is too long', { a: bloated }, unread],
  ['a failure when no feed answers in time', { a: feed({}, 12, 8_001) }, unread],
])('the feeds give %s', async (_, feeds, expected) => {
  const { request, aborted } = answering(feeds);
  const result = checkReleaseFeeds(['a', 'b'], 11, 29, source, request).then(
    (release) => release?.versionCode ?? null,
    ({ message }: Error) => message,
  );
  // Reaches the time limit exactly, so the answer due at 8,001 ms comes too late.
  await jest.advanceTimersByTimeAsync(8_000);
  expect(await result).toBe(expected);
  // Each signal is aborted in the end, whether its feed won, lost or stayed silent.
  expect(aborted).toEqual(['a', 'b']);
});
