import { createStore } from 'zustand/vanilla';
import type { NetworkStatus } from '@/platform/network';
import type { ApkRelease, UpdateState } from './update-state';

const PAUSE_MS = 15 * 60_000;

export interface UpdateServices {
  supported: boolean;
  checkApk: () => Promise<ApkRelease | null>;
  prepareApk: (
    release: ApkRelease,
    onProgress: (percent: number) => void,
    signal?: AbortSignal,
  ) => Promise<string>;
  installPreparedApk: (path: string, release: ApkRelease) => Promise<void>;
  clock: { now: () => number };
  foreground: { isActive: () => boolean; onChange: (listener: () => void) => () => void };
  network: {
    read: () => Promise<NetworkStatus>;
    onChange: (listener: (status: NetworkStatus) => void) => () => void;
  };
}

type Shown = Omit<UpdateState, 'check' | 'download' | 'install'>;

const keyOf = ({ versionCode, sha256 }: ApkRelease) => `${versionCode}:${sha256}`;

const messageOf = (failure: unknown, otherwise: string) =>
  (failure instanceof Error && failure.message) || otherwise;

/** Free of charge and up: the captain's own data is never spent on a download that nobody asked for. */
const isFree = ({ isWifi, isConnected, isInternetReachable, isMetered }: NetworkStatus) =>
  isWifi && isConnected !== false && isInternetReachable !== false && isMetered !== true;

/** Finds, downloads and installs releases, one piece of each work at a time. */
export function createUpdates(services: UpdateServices) {
  const { supported, checkApk, prepareApk, installPreparedApk, clock, foreground, network } = services;
  const state = createStore<Shown>(() => ({
    supported,
    release: null,
    checking: false,
    downloading: false,
    installing: false,
    progress: 0,
    isReady: false,
    problem: '',
  }));
  const { getState: get, setState: set } = state;

  let checking: Promise<ApkRelease | null> | null = null;
  let downloading: Promise<void> | null = null;
  let prepared: { key: string; path: string } | null = null;
  let automatic: AbortController | null = null;
  let lastAttempt: { key: string; at: number } | null = null;
  let isAllowed = false;

  const showReady = () => {
    const { release } = get();
    set({ isReady: release !== null && prepared?.key === keyOf(release) });
  };

  async function findRelease() {
    set({ checking: true });
    try {
      const release = await checkApk();
      set({ release });
      showReady();
      void tryDownload();
      return release;
    } finally {
      checking = null;
      set({ checking: false });
    }
  }

  const check = async () => {
    if (!supported) return null;
    checking ??= findRelease();
    return checking;
  };

  async function prepare(release: ApkRelease, signal?: AbortSignal) {
    set({ progress: 0, problem: '', downloading: true });
    try {
      const path = await prepareApk(release, (progress) => set({ progress }), signal);
      prepared = { key: keyOf(release), path };
      showReady();
    } catch (failure) {
      if (!signal?.aborted) set({ problem: messageOf(failure, 'تعذّر تنزيل التحديث') });
    } finally {
      downloading = null;
      set({ downloading: false });
    }
  }

  const download = (release: ApkRelease, signal?: AbortSignal) => {
    downloading ??= prepare(release, signal);
    return downloading;
  };

  async function install() {
    const { release, isReady, installing } = get();
    if (!release || !isReady || !prepared || installing) return;
    set({ installing: true, problem: '' });
    try {
      await installPreparedApk(prepared.path, release);
    } catch (failure) {
      prepared = null;
      set({ problem: messageOf(failure, '') });
      showReady();
    } finally {
      set({ installing: false });
    }
  }

  /** Downloads by itself where that costs nothing; a failed attempt rests for a while. */
  async function tryDownload(status?: NetworkStatus) {
    const known = status ?? (await network.read().catch(() => undefined));
    const { release, isReady } = get();
    if (!isAllowed || !supported || !release || isReady || !known) return;
    if (!isFree(known)) {
      automatic?.abort();
      return;
    }
    const key = keyOf(release);
    const isResting = lastAttempt?.key === key && clock.now() - lastAttempt.at < PAUSE_MS;
    if (!foreground.isActive() || downloading || isResting) return;

    lastAttempt = { key, at: clock.now() };
    const abort = new AbortController();
    automatic = abort;
    await download(release, abort.signal);
    if (automatic === abort) automatic = null;
    if (abort.signal.aborted && lastAttempt?.key === key) lastAttempt = null;
  }

  return {
    state,
    check,
    download,
    install,

    allowAutomatic(isOn: boolean) {
      if (isOn === isAllowed) return;
      isAllowed = isOn;
      if (isOn) void tryDownload();
      else automatic?.abort();
    },

    /** Looks for releases by itself until what it gives is called. */
    start(): () => void {
      if (!supported) return () => undefined;
      const look = () => {
        check().catch(() => undefined);
      };
      const lookWhenActive = () => {
        if (foreground.isActive()) look();
      };
      look();
      const timer = setInterval(lookWhenActive, PAUSE_MS);
      const endings = [
        foreground.onChange(() => {
          lookWhenActive();
          if (foreground.isActive()) void tryDownload();
        }),
        network.onChange((status) => void tryDownload(status)),
      ];
      return () => {
        clearInterval(timer);
        for (const end of endings) end();
      };
    },
  };
}
