/** The package that a release feed offers. */
export interface ApkRelease {
  packageName: string;
  versionName: string;
  versionCode: number;
  /** Lowest Android API level that it runs on. */
  minSdk: number;
  /** Bytes. */
  size: number;
  sha256: string;
  notes: string;
  url: string;
}

export interface UpdateState {
  /** False where the application never updates itself. */
  supported: boolean;
  /** What the last successful check found. */
  release: ApkRelease | null;
  checking: boolean;
  downloading: boolean;
  installing: boolean;
  /** 0 to 100. */
  progress: number;
  /** A verified package of exactly this release lies on the device. */
  isReady: boolean;
  /** Why the last download or installation failed. */
  problem: string;
  check: () => Promise<ApkRelease | null>;
  download: (release: ApkRelease, signal?: AbortSignal) => Promise<void>;
  install: () => Promise<void>;
}
