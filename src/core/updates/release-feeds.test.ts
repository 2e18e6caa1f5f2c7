import { checkReleaseFeeds, type ReleaseSource, releaseFromManifest } from './release-feeds';

const source: ReleaseSource = {
  packageName: 'com.tavrel.captain',
  origins: ['https://downloads.test'],
  repository: 'https://code.test/tavrel/captain',
};
const sha256 = 'ab'.repeat(32);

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

/** Feeds by their address; each answers after its place in the list. */
const answering = (feeds: Record<string, object | null>) =>
  (async (address: string) => {
    const found = feeds[address];
    if (!found) throw new Error('no such host');
    return { ok: true, text: async () => JSON.stringify(found) };
  }) as unknown as typeof fetch;

test.each([
  ['a newer release', { a: manifest({}, 12), b: null }, 11, 12],
  ['nothing newer than what is installed', { a: manifest({}, 11), b: null }, 11, null],
  ['a release for a newer system only', { a: manifest({ minSdk: 30 }), b: null }, 11, null],
])('the feeds give %s', async (_, feeds, installed, code) => {
  const release = await checkReleaseFeeds(['a', 'b'], installed, 29, source, answering(feeds));
  expect(release?.versionCode ?? null).toBe(code);
});

test('no feed can be read', async () => {
  const check = checkReleaseFeeds(['a', 'b'], 1, 29, source, answering({ a: { schema: 2 } }));
  await expect(check).rejects.toThrow('تعذّر البحث عن تحديث. تحقّق من اتصالك وحاول مجددًا.');
});
