/*
 * Tests how a package is downloaded, verified and given to the installer, with a map from path to
 * content in place of the phone's storage. The mocked download writes into that map and the mocked
 * native installer hashes what lies there, so size and digest checks work on real content. Whether
 * a package belongs to this application is simply answered by mockVerify.
 */
import { createHash } from 'node:crypto';
import { config } from '@/core/config';
import { files } from '@/platform/files';
import { intents } from '@/platform/intents';
import { checkApk, installPreparedApk, prepareApk } from './package-update';

/**
 * Jest lifts the mock factories above the imports and lets them refer to outside variables only if
 * their names begin with mock.
 */
const mockDisk = new Map<string, string>();
const mockVerify = jest.fn();
const mockDigest = (content: string) => createHash('sha256').update(content).digest('hex');

jest.mock('@/platform/files', () => ({
  files: {
    inCache: (name: string) => `/cache/${name}`,
    // A path with nothing on it has the size null, which differs from an empty file's 0.
    size: async (path: string) => mockDisk.get(path)?.length ?? null,
    remove: async (path: string) => void mockDisk.delete(path),
    contentUri: async (path: string) => `content:/${path}`,
    download: jest.fn(),
  },
}));
jest.mock('@/platform/native-installer', () => ({
  nativeInstaller: {
    sha256: async (path: string) => mockDigest(mockDisk.get(path) ?? ''),
    // Called through a function of its own: the factory may run before mockVerify is assigned, and
    // this looks it up only when used.
    verifyApk: () => mockVerify(),
  },
}));

const path = '/cache/captain-update-12.apk';
const release = {
  packageName: 'com.tavrel.captain',
  versionName: '2.4.1',
  versionCode: 12,
  minSdk: 24,
  size: 7,
  sha256: mockDigest('package'),
  notes: '',
  url: 'https://downloads.test/package.apk',
};

/** The next download brings this content. */
const bring = (content: string, status: number | null = 200) =>
  jest.mocked(files.download).mockImplementationOnce(async (_url, to, { onProgress } = {}) => {
    // The first report has no total yet. The next is 3 of 7 bytes, or 42.9 percent, expected as
    // 43.
    onProgress?.(3, 0);
    onProgress?.(3, 7);
    onProgress?.(7, 7);
    mockDisk.set(to, content);
    return status;
  });

beforeEach(() => {
  mockDisk.clear();
  // Also drops a queued download that a test did not use, which would otherwise answer in the next
  // one.
  jest.mocked(files.download).mockReset();
  mockVerify.mockResolvedValue(true);
});

test('a package is downloaded once, and whole only when it is verified', async () => {
  // An old file of the same 7 characters lies at the path, so only its digest shows that it is not
  // the package.
  mockDisk.set(path, 'another');
  bring('package');
  const progress: number[] = [];
  expect(await prepareApk(release, (percent) => progress.push(percent))).toBe(path);
  // All 7 bytes give 99 only; 100 is kept until the package has been verified.
  expect(progress).toEqual([0, 43, 99, 100]);
  expect(await prepareApk(release, (percent) => progress.push(percent))).toBe(path);
  // The second call finds the verified file and reports 100 straight away, without a download.
  expect(progress.slice(4)).toEqual([100]);
  expect(files.download).toHaveBeenCalledTimes(1);
});

// The rows fail one condition at a time where they can: with 404 and 206 the content is right, the
// wrong byte keeps the length at 7, and the last row has the right digest but is refused by the
// verification.
test.each([
  ['the server lacks the file', 'package', 404, true, 'تعذّر تنزيل التحديث'],
  ['the server sends a part', 'package', 206, true, 'تعذّر تنزيل التحديث'],
  ['the download was cancelled', 'pack', null, true, 'تعذّر تنزيل التحديث'],
  ['a byte is missing', 'packag', 200, true, 'فشل التحقق من سلامة ملف التحديث'],
  ['a byte is wrong', 'packaga', 200, true, 'فشل التحقق من سلامة ملف التحديث'],
  ['it is another application', 'package', 200, false, 'فشل التحقق من سلامة ملف التحديث'],
])('nothing stays on the phone when %s', async (_, content, status, isOurs, message) => {
  bring(content, status);
  mockVerify.mockResolvedValue(isOurs);
  await expect(prepareApk(release, () => {})).rejects.toThrow(message);
  expect(mockDisk.size).toBe(0);
});

test('the installer opens for a package that is still the verified one', async () => {
  mockDisk.set(path, 'package');
  await installPreparedApk(path, release);
  expect(intents.start).toHaveBeenLastCalledWith({
    action: 'android.intent.action.VIEW',
    data: `content:/${path}`,
    type: 'application/vnd.android.package-archive',
    flags: 1,
  });
  // Again 7 characters, so the size alone would not reveal the change: the digest has to be taken
  // anew just before installing.
  mockDisk.set(path, 'changed');
  await expect(installPreparedApk(path, release)).rejects.toThrow('ملف التحديث غير صالح. نزّل التحديث مجددًا');
  expect(intents.start).toHaveBeenCalledTimes(1);
});

test('a preview build asks for nothing and installs nothing', async () => {
  jest.replaceProperty(config, 'preview', true);
  expect(await checkApk()).toBeNull();
  await expect(prepareApk(release, () => {})).rejects.toThrow('التثبيت متاح في حزمة Android الأصلية');
  await expect(installPreparedApk(path, release)).rejects.toThrow('التثبيت متاح في حزمة Android الأصلية');
  // No download was queued, and none may be asked for: the refusal comes before the network is
  // touched.
  expect(files.download).not.toHaveBeenCalled();
});
