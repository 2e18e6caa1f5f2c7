/*
 * Takes an update from its announcement to Android's installer. A check yields a release,
 * preparing it leaves its package in the cache, and installing hands that package's path to the
 * system. The same comparison of size, hash and package identity guards both later steps, so the
 * release object must travel with the path.
 */
import { config } from '@/core/config';
import { application } from '@/platform/application';
import { files } from '@/platform/files';
import { intents } from '@/platform/intents';
import { nativeInstaller } from '@/platform/native-installer';
import { phone } from '@/platform/phone';
import { checkReleaseFeeds } from './release-feeds';
import type { ApkRelease } from './update-state';

const GRANT_READ = 1;

/** The installed version as captains know it. */
export const appVersion = application.versionName ?? application.manifest.version ?? '—';

const origins = [config.downloadOrigin, config.appOrigin].filter((origin) => origin !== undefined);
/**
 * The set drops the second address when both origins are equal, so one feed isn't asked twice.
 */
const feeds = [
  ...new Set(origins.map((origin) => `${origin}/downloads/latest.json`)),
  config.releaseFeed,
].filter((feed) => feed !== undefined);

function refusePreview() {
  if (config.preview) throw new Error('التثبيت متاح في حزمة Android الأصلية');
}

/** The release that this phone could install now. */
export async function checkApk(): Promise<ApkRelease | null> {
  if (config.preview) return null;
  // With neither source present this becomes NaN or 0, and both are refused below.
  const installed = Number(application.buildNumber ?? application.manifest.versionCode);
  if (!Number.isInteger(installed) || installed < 1) throw new Error('تعذّر قراءة إصدار التطبيق المثبّت');
  return checkReleaseFeeds(feeds, installed, phone.apiLevel, {
    packageName: application.id,
    origins,
    repository: config.releaseRepository,
  });
}

/** Whether the file is the release's package, whole and unchanged. */
export async function matchesRelease(path: string, release: ApkRelease): Promise<boolean> {
  const { size, sha256, packageName, versionCode, versionName } = release;
  try {
    // The size comes first because a mismatch there spares the hashing. Without the native
    // installer the hash is undefined, so nothing matches.
    return (
      (await files.size(path)) === size &&
      (await nativeInstaller?.sha256(path)) === sha256 &&
      (await nativeInstaller?.verifyApk(path, packageName, versionCode, versionName)) === true
    );
  } catch {
    // A check that throws counts as a mismatch, which makes `prepareApk` download again.
    return false;
  }
}

function refuseAborted(signal?: AbortSignal) {
  if (signal?.aborted) throw new Error('توقف التنزيل التلقائي');
}

async function download(
  path: string,
  release: ApkRelease,
  onProgress: (percent: number) => void,
  signal?: AbortSignal,
) {
  refuseAborted(signal);
  const status = await files.download(release.url, path, {
    signal,
    // Stays below 100 until the file is verified: 995 of 1000 bytes rounds to 100 and is reported
    // as 99. An unknown total gives 0.
    onProgress: (written, expected) =>
      onProgress(expected > 0 ? Math.min(99, Math.round((written * 100) / expected)) : 0),
  });
  if (status !== 200) throw new Error('تعذّر تنزيل التحديث');
  if (!(await matchesRelease(path, release))) throw new Error('فشل التحقق من سلامة ملف التحديث');
}

/** Brings the release's verified package onto the phone and gives its path. */
export async function prepareApk(
  release: ApkRelease,
  onProgress: (percent: number) => void,
  signal?: AbortSignal,
): Promise<string> {
  refusePreview();
  const path = files.inCache(`captain-update-${release.versionCode}.apk`);
  refuseAborted(signal);
  // A package left by an earlier run is used again if it still matches; otherwise it goes before
  // the download writes to the same path.
  if (!(await matchesRelease(path, release))) {
    await files.remove(path);
    try {
      await download(path, release, onProgress, signal);
    } catch (failure) {
      // A failed removal is swallowed so that the caller gets the download's own error.
      await files.remove(path).catch(() => undefined);
      throw failure;
    }
  }
  onProgress(100);
  return path;
}

/** Opens the system's installer; it may ask the captain for permission first. */
export async function installPreparedApk(path: string, release: ApkRelease): Promise<void> {
  refusePreview();
  // Checked again, since the cached file may have changed after it was prepared.
  if (!(await matchesRelease(path, release))) throw new Error('ملف التحديث غير صالح. نزّل التحديث مجددًا');
  // The flag lets the installer, another application, read the content address.
  await intents.start({
    action: 'android.intent.action.VIEW',
    data: await files.contentUri(path),
    type: 'application/vnd.android.package-archive',
    flags: GRANT_READ,
  });
}

/** Opens the setting that lets this application install packages. Before Android 8 one switch serves them all. */
export const installerSettings = (): Promise<void> =>
  intents.start(
    phone.apiLevel < 26
      ? { action: 'android.settings.SECURITY_SETTINGS' }
      : { action: 'android.settings.MANAGE_UNKNOWN_APP_SOURCES', data: `package:${application.id}` },
  );
