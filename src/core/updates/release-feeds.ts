/*
 * Asks several feeds for a manifest and picks a release that this phone can install. Each answer
 * is limited in length, parsed and held against strict rules before its version is compared with
 * the installed one. Reading and comparing are separate steps, so that "nothing newer" can be told
 * from "no feed could be read". One abort signal serves all the requests.
 */
import { isRecord } from '@/domain/received-values';
import type { ApkRelease } from './update-state';

const LONGEST_MANIFEST = 65_536;
const PATIENCE_MS = 8_000;
const BIGGEST_PACKAGE = 100 * 1024 * 1024;
/**
 * The largest signed 32-bit integer, which is what Android's version code fits in.
 */
const HIGHEST_CODE = 2_147_483_647;

/** Whose packages may be installed, and from where. */
export interface ReleaseSource {
  packageName: string;
  /** Origins whose downloads may be named, as scheme and host. */
  origins: readonly string[];
  /** https, host and path of the public repository. */
  repository?: string;
}

const isWhole = (value: unknown, low: number, high: number): value is number =>
  typeof value === 'number' && Number.isSafeInteger(value) && value >= low && value <= high;

const matches = (value: unknown, pattern: RegExp): value is string =>
  typeof value === 'string' && pattern.test(value);

/**
 * Makes text literal inside a pattern: `2.4.1` becomes `2\.4\.1`, so its dots match nothing else.
 */
const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

function parsed(address: unknown): URL | null {
  try {
    return new URL(String(address));
  } catch {
    return null;
  }
}

function isAllowedAddress(
  address: unknown,
  versionName: string,
  sha256: string,
  source: ReleaseSource,
): boolean {
  const url = parsed(address);
  if (!url || typeof address !== 'string') return false;
  // `?` and `#` are sought in the raw text because a parsed URL shows an empty query or fragment
  // as none. An explicit port 443 parses to an empty port and passes.
  const isPlain =
    url.protocol === 'https:' && !url.username && !url.password && !url.port && !/[?#]/.test(address);
  if (!isPlain) return false;
  // The path holds both version and hash, so an address can't name another release's file.
  const own = `/downloads/releases/${versionName}/${sha256}/tavrel.apk`;
  if (source.origins.includes(url.origin) && url.pathname === own) return true;
  if (!source.repository) return false;
  const asset = `/releases/download/[A-Za-z0-9._-]+/Tavrel-${escaped(versionName)}\\.apk`;
  // Tests the parsed origin and path, anchored at both ends. The tag is a single segment, as its
  // pattern admits no slash.
  return new RegExp(`^${escaped(source.repository)}${asset}$`).test(url.origin + url.pathname);
}

function isRelease(
  value: unknown,
  minimumCode: number,
  highestSdk: number,
  source: ReleaseSource,
): value is ApkRelease {
  if (!isRecord(value)) return false;
  const { packageName, versionName, versionCode, minSdk, size, sha256, notes, url } = value;
  return (
    packageName === source.packageName &&
    matches(versionName, /^\d{1,9}(\.\d{1,9}){1,2}$/) &&
    isWhole(versionCode, minimumCode + 1, HIGHEST_CODE) &&
    isWhole(minSdk, 23, highestSdk) &&
    isWhole(size, 1, BIGGEST_PACKAGE) &&
    matches(sha256, /^[0-9a-f]{64}$/) &&
    typeof notes === 'string' &&
    notes.length <= 2000 &&
    isAllowedAddress(url, versionName, sha256, source)
  );
}

/** The application's release in a manifest, when both obey every rule. */
export function releaseFromManifest(
  manifest: unknown,
  minimumCode: number,
  highestSdk: number,
  source: ReleaseSource,
): ApkRelease | null {
  if (!isRecord(manifest) || manifest.schema !== 1 || !isRecord(manifest.apps)) return null;
  if (!matches(manifest.sourceCommit, /^[0-9a-f]{40}$/)) return null;
  const release = manifest.apps.captain;
  return isRelease(release, minimumCode, highestSdk, source) ? release : null;
}

async function readFeed(address: string, source: ReleaseSource, signal: AbortSignal, request: typeof fetch) {
  const response = await request(address, { cache: 'no-store', signal });
  if (!response.ok) return null;
  const text = await response.text();
  if (text.length > LONGEST_MANIFEST) return null;
  // The loosest limits, so an old release or one for a newer system still counts as a readable
  // answer. Broken JSON throws, and `candidateOf` catches it.
  return releaseFromManifest(JSON.parse(text), 0, Number.POSITIVE_INFINITY, source);
}

/** The first answer that is one, by the order of arrival; null when all have come and none is. */
const firstOf = <T>(answers: Promise<T | null>[]) =>
  new Promise<T | null>((resolve) => {
    // The answers must never reject, or the null below would never come. Once resolved, later
    // calls change nothing.
    for (const answer of answers) {
      void answer.then((found) => {
        if (found !== null) resolve(found);
      });
    }
    void Promise.all(answers).then(() => resolve(null));
  });

/**
 * Asks every feed at once; the first newer release to arrive wins. Null when a feed could be read but offers
 * nothing newer.
 */
export async function checkReleaseFeeds(
  feeds: readonly string[],
  installedCode: number,
  apiLevel: number,
  source: ReleaseSource,
  request: typeof fetch = fetch,
): Promise<ApkRelease | null> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), PATIENCE_MS);
  let isReached = false;

  async function candidateOf(feed: string) {
    const release = await readFeed(feed, source, abort.signal, request).catch(() => null);
    // Set before the version is compared: a feed that offers only the installed version was still
    // reached.
    isReached ||= release !== null;
    return release && release.versionCode > installedCode && release.minSdk <= apiLevel ? release : null;
  }

  const found = await firstOf(feeds.map(candidateOf));
  clearTimeout(timer);
  // Ends the requests that lost the race.
  abort.abort();
  if (!found && !isReached) throw new Error('تعذّر البحث عن تحديث. تحقّق من اتصالك وحاول مجددًا.');
  return found;
}
