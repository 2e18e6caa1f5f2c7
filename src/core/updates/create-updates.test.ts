import type { NetworkStatus } from '@/platform/network';
import { createUpdates } from './create-updates';
import type { ApkRelease } from './update-state';

const release = { versionCode: 12, sha256: 'a' } as ApkRelease;
const wifi: NetworkStatus = { isWifi: true, isConnected: true };
const mobile: NetworkStatus = { isWifi: false, isConnected: true };

const settle = () => new Promise<void>((resolve) => setImmediate(resolve));

function createPhone() {
  const phone = {
    now: 0,
    status: wifi,
    found: release as ApkRelease | null,
    onNetwork: (_status: NetworkStatus) => {},
    /** Ends the running download: without a reason it was a success. */
    finish: (_failure?: Error) => {},
    prepare: jest.fn(
      (_release: ApkRelease, _onProgress: (percent: number) => void, signal?: AbortSignal) =>
        new Promise<string>((resolve, reject) => {
          phone.finish = (failure) => (failure ? reject(failure) : resolve('/package.apk'));
          signal?.addEventListener('abort', () => reject(new Error('توقف التنزيل التلقائي')));
        }),
    ),
    install: jest.fn(async () => undefined),
  };
  const updates = createUpdates({
    supported: true,
    checkApk: async () => phone.found,
    prepareApk: phone.prepare,
    installPreparedApk: phone.install,
    clock: { now: () => phone.now },
    foreground: { isActive: () => true, onChange: () => () => undefined },
    network: {
      read: async () => phone.status,
      onChange: (listener) => {
        phone.onNetwork = listener;
        return () => undefined;
      },
    },
  });
  return { phone, updates, shown: updates.state.getState };
}

const endings: (() => void)[] = [];
afterEach(() => {
  for (const end of endings.splice(0)) end();
});

test('a release is downloaded over Wi-Fi by itself, stops on leaving it, and goes on when back', async () => {
  const { phone, updates, shown } = createPhone();
  endings.push(updates.start());
  updates.allowAutomatic(true);
  await settle();
  expect(phone.prepare).toHaveBeenCalledTimes(1);
  phone.onNetwork(mobile);
  await settle();
  expect(shown()).toMatchObject({ downloading: false, problem: '' });
  phone.onNetwork(wifi);
  await settle();
  expect(phone.prepare).toHaveBeenCalledTimes(2);
  phone.finish();
  await settle();
  expect(shown()).toMatchObject({ isReady: true, downloading: false });
});

test('a failed automatic download rests for a quarter of an hour; the captain may try at once', async () => {
  const { phone, updates, shown } = createPhone();
  endings.push(updates.start());
  updates.allowAutomatic(true);
  await settle();
  phone.finish(new Error('فشل التحقق من سلامة ملف التحديث'));
  await settle();
  expect(shown().problem).toBe('فشل التحقق من سلامة ملف التحديث');
  phone.onNetwork(wifi);
  await settle();
  expect(phone.prepare).toHaveBeenCalledTimes(1);
  void updates.download(release);
  expect(phone.prepare).toHaveBeenCalledTimes(2);
  phone.finish(new Error('تعذّر تنزيل التحديث'));
  await settle();
  phone.now += 15 * 60_000;
  phone.onNetwork(wifi);
  await settle();
  expect(phone.prepare).toHaveBeenCalledTimes(3);
});

test('a prepared package belongs to its release, and a failed installation forgets it', async () => {
  const { phone, updates, shown } = createPhone();
  await updates.check();
  const downloaded = updates.download(release);
  phone.finish();
  await downloaded;
  phone.found = { ...release, versionCode: 13 };
  await updates.check();
  expect(shown().isReady).toBe(false);
  phone.found = release;
  await updates.check();
  expect(shown().isReady).toBe(true);
  phone.install.mockRejectedValueOnce(new Error('ملف التحديث غير صالح. نزّل التحديث مجددًا'));
  await updates.install();
  expect(shown()).toMatchObject({ isReady: false, problem: 'ملف التحديث غير صالح. نزّل التحديث مجددًا' });
});
