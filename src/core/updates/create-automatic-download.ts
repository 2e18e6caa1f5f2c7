import type { NetworkStatus } from '@/platform/network';
import { releaseKey, type UpdateServices, type Updates } from './create-updates';
import type { ApkRelease } from './update-state';

const REST_MS = 15 * 60_000;

interface AutomaticServices extends Pick<UpdateServices, 'foreground'> {
  updates: Pick<Updates, 'state' | 'download'>;
  clock: { now: () => number };
  network: {
    read: () => Promise<NetworkStatus>;
    onChange: (listener: (status: NetworkStatus) => void) => () => void;
  };
}

/** The captain's own data is never spent on a download that nobody asked for. */
const isFree = ({ isWifi, isConnected, isInternetReachable, isMetered }: NetworkStatus) =>
  isWifi && isConnected === true && isInternetReachable !== false && isMetered !== true;

/** Downloads the release that was found, over Wi-Fi and while the captain allows it. */
export function createAutomaticDownload({ updates, clock, foreground, network }: AutomaticServices) {
  const { state, download } = updates;
  let isAllowed = false;
  let running: AbortController | null = null;
  let lastAttempt: { key: string; at: number } | null = null;
  let lastChange: NetworkStatus | null = null;

  /** A failed attempt rests for a while; one that was broken off does not. */
  const isResting = (release: ApkRelease) =>
    lastAttempt?.key === releaseKey(release) && clock.now() - lastAttempt.at < REST_MS;

  async function begin(release: ApkRelease) {
    const abort = new AbortController();
    const attempted = { key: releaseKey(release), at: clock.now() };
    running = abort;
    lastAttempt = attempted;
    await download(release, abort.signal);
    if (running === abort) running = null;
    if (!abort.signal.aborted) return;
    if (lastAttempt === attempted) lastAttempt = null;
    // Wi-Fi may have come back before the download had ended.
    if (lastChange) attempt(lastChange);
  }

  function attempt(status: NetworkStatus) {
    const { release, isReady, downloading } = state.getState();
    if (!isAllowed || !release || isReady) return;
    if (!isFree(status)) running?.abort();
    else if (foreground.isActive() && !downloading && !isResting(release)) void begin(release);
  }

  async function attemptNow() {
    const before = lastChange;
    const status = await network.read().catch(() => null);
    // A change that came meanwhile is newer, and had its own attempt.
    if (status && lastChange === before) attempt(status);
  }

  return {
    allow(isOn: boolean) {
      isAllowed = isOn;
      if (isOn) void attemptNow();
      else running?.abort();
    },

    /** Watches for a release to download until what it gives is called. */
    start(): () => void {
      const endings = [
        state.subscribe((now, before) => {
          const isFound = now.release !== before.release;
          const isLost = before.isReady && !now.isReady;
          if (isFound || isLost) void attemptNow();
        }),
        network.onChange((status) => {
          lastChange = status;
          attempt(status);
        }),
        foreground.onChange(() => {
          if (foreground.isActive()) void attemptNow();
        }),
      ];
      return () => {
        for (const end of endings) end();
      };
    },
  };
}
