import { requireOptionalNativeModule } from 'expo';

export interface NativePushState {
  /** Names this installation to the backend; missing before the first binding. */
  id?: string;
  secret?: string;
  token?: string;
  binding?: string;
  owner?: string;
  pendingUnbind?: boolean;
  /** Grows when the binding is given up, so that one begun before is refused. */
  generation: number;
  /** Epoch milliseconds. */
  lastReceivedAt?: number;
}

/** What an older build of the application left behind. */
export interface LegacyState {
  /** False when that state could not be read now. */
  read: boolean;
  signedOut: boolean;
  /** That build's stored session as JSON text. */
  session?: string | null;
}

/** The application's own Android code. */
export interface CaptainInstaller {
  pushState(): Promise<NativePushState>;
  /** False when pending work could not be brought to an end. */
  flushPush(): Promise<boolean>;
  savePushBinding(
    id: string,
    secret: string,
    token: string,
    owner: string,
    binding: string,
    generation: number,
  ): Promise<void>;
  clearPushBinding(): Promise<void>;
  legacyState(): Promise<LegacyState>;
  setNotificationPrivacy(hideAmounts: boolean): Promise<void>;
  /** "default" or one of the names; empty after a switch that the system cut short. */
  currentIcon(names: readonly string[]): string;
  applyIcon(name: string, names: readonly string[]): void;
  /** The file's SHA-256 digest in lower-case hexadecimal digits. */
  sha256(path: string): Promise<string>;
  verifyApk(path: string, packageName: string, versionCode: number, versionName: string): Promise<boolean>;
}

export const nativeInstaller = requireOptionalNativeModule<CaptainInstaller>('CaptainInstaller');
