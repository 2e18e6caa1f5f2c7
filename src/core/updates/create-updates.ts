/*
 * Keeps what is known about updates in one observable state and runs the work that changes it:
 * looking for a release, downloading its package and handing that to the installer. A check stores
 * the release, a download remembers the prepared path under the release's key, and isReady says
 * whether the two match. Installing needs that match. Checks and downloads that overlap share one
 * promise, while an installation already running turns a second one away.
 */
import { createStore, type StoreApi } from 'zustand/vanilla';
import type { ApkRelease, UpdateState } from './update-state';

const CHECK_MS = 15 * 60_000;

export interface UpdateServices {
  supported: boolean;
  checkApk: () => Promise<ApkRelease | null>;
  /**
   * The path it resolves with is kept and later handed to installPreparedApk unchanged.
   */
  prepareApk: (
    release: ApkRelease,
    onProgress: (percent: number) => void,
    signal?: AbortSignal,
  ) => Promise<string>;
  installPreparedApk: (path: string, release: ApkRelease) => Promise<void>;
  foreground: { isActive: () => boolean; onChange: (listener: () => void) => () => void };
}

export type ShownUpdates = Omit<UpdateState, 'check' | 'download' | 'install'>;

export interface Updates extends Pick<UpdateState, 'check' | 'download' | 'install'> {
  state: Pick<StoreApi<ShownUpdates>, 'getState' | 'getInitialState' | 'subscribe'>;
  /** Looks for releases by itself until what it gives is called. */
  start: () => () => void;
}

/** Tells releases apart: one version may be published anew with another package. */
export const releaseKey = ({ versionCode, sha256 }: ApkRelease) => `${versionCode}:${sha256}`;

/**
 * An Error with an empty message gives the other text as well.
 */
const messageOf = (failure: unknown, otherwise: string) =>
  (failure instanceof Error && failure.message) || otherwise;

/** Finds, downloads and installs releases, one piece of each work at a time. */
export function createUpdates(services: UpdateServices): Updates {
  const { supported, checkApk, prepareApk, installPreparedApk, foreground } = services;
  const state = createStore<ShownUpdates>(() => ({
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
  // Kept apart from the shown state, so it outlives a check that finds another release: if the
  // earlier one is found again, it is ready without a download.
  let prepared: { key: string; path: string } | null = null;

  const isPrepared = (release: ApkRelease | null) =>
    release !== null && prepared?.key === releaseKey(release);

  // When the request fails, the release found before stays as it was and the caller gets the
  // failure.
  async function findRelease() {
    set({ checking: true });
    try {
      const release = await checkApk();
      set({ release, isReady: isPrepared(release) });
      return release;
    } finally {
      // Cleared before the state tells its listeners, so a check begun by one of them is a new
      // one.
      checking = null;
      set({ checking: false });
    }
  }

  async function check() {
    if (!supported) return null;
    // A call during a running check gets that check's promise, and with it the same result or
    // failure.
    checking ??= findRelease();
    return checking;
  }

  // Does not reject when the preparation fails: the outcome is in the state, and whoever awaits it
  // has to look there.
  async function prepare(release: ApkRelease, signal?: AbortSignal) {
    set({ progress: 0, problem: '', downloading: true });
    try {
      const path = await prepareApk(release, (progress) => set({ progress }), signal);
      prepared = { key: releaseKey(release), path };
      // Compared with the release shown now, not the one downloaded, because a check may have
      // found another meanwhile.
      set({ isReady: isPrepared(get().release) });
    } catch (failure) {
      // A download broken off through its signal ends without a message.
      if (!signal?.aborted) set({ problem: messageOf(failure, 'تعذّر تنزيل التحديث') });
    } finally {
      downloading = null;
      set({ downloading: false });
    }
  }

  function download(release: ApkRelease, signal?: AbortSignal) {
    // While a download runs, a further call joins it; the release and signal given with that call
    // are not used.
    downloading ??= prepare(release, signal);
    return downloading;
  }

  async function install() {
    const { release, isReady, installing } = get();
    if (!release || !isReady || !prepared || installing) return;
    set({ installing: true, problem: '' });
    try {
      await installPreparedApk(prepared.path, release);
    } catch (failure) {
      // After any failed installation the package has to be prepared again; keeping it would let
      // the next check show it as ready.
      prepared = null;
      set({ isReady: false, problem: messageOf(failure, '') });
    } finally {
      set({ installing: false });
    }
  }

  function start() {
    const look = () => {
      // Nobody asked, so nobody is told.
      check().catch(() => undefined);
    };
    const lookWhenActive = () => {
      if (foreground.isActive()) look();
    };
    // The first look happens even in the background; later ones, by timer or by a foreground
    // change, need the application to be active.
    look();
    const timer = setInterval(lookWhenActive, CHECK_MS);
    const stopListening = foreground.onChange(lookWhenActive);
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }

  return { state, check, download, install, start };
}
