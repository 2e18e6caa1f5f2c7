import type { CameraPermission } from './camera';
import type { ForegroundState } from './foreground';
import type { Haptic } from './haptics';
import type { Intent } from './intents';
import type { LegacyState, NativePushState } from './native-installer';
import type { NetworkStatus } from './network';
import type { ScriptState } from './script-updates';

/** How the next fingerprint prompt ends; "none" is a phone without a sensor. */
export type FingerprintAnswer = 'none' | 'match' | 'cancel' | 'changed';

/** What can be made to fail. */
export type Ability = 'links' | 'intents' | 'clipboard' | 'share' | 'camera' | 'printing';

export interface ScriptSettings extends ScriptState {
  isEnabled: boolean;
  isAvailable: boolean;
}

export interface InstallerSettings {
  push: NativePushState;
  isPushSynced: boolean;
  legacy: LegacyState;
  hidesAmounts: boolean;
  icon: string;
  acceptsPackages: boolean;
}

export type Shared = { text: string } | { file: string; type: string; title: string };

/** Everything since the page was loaded, oldest first. */
export interface DeviceRequests {
  haptics: Haptic[];
  copied: string[];
  announced: string[];
  shared: Shared[];
  links: string[];
  intents: Intent[];
}

/**
 * `window.device`: the phone that a browser stands in for, steered and read by tests and by hand. Network,
 * permissions, fingerprint, scripts and installer stay as they were set when the page is loaded again. Builds for
 * production lack it.
 */
export interface DeviceConsole {
  /** Fields that are left out keep their value. Requests still pass: the browser itself is not cut off. */
  network(change: Partial<NetworkStatus>): void;
  foreground(state: ForegroundState): void;
  /** Height of the keyboard; 0 hides it. */
  keyboard(height: number): void;
  /** Whether anything took the press; if not, a phone would leave the application. */
  back(): boolean;
  /** A link reaches the running application. */
  link(link: string): void;
  fingerprint(answer: FingerprintAnswer): void;
  camera: {
    permission(status: CameraPermission): void;
    /** Puts a picture before the camera; an empty address takes it away. */
    scene(picture: string): void;
    code(text: string): void;
  };
  push: {
    permission(status: 'granted' | 'denied' | 'undetermined'): void;
    receive(data: unknown): void;
    open(data: unknown): void;
    /** The next loads of the page count as started by this notification. */
    launch(data: unknown): void;
  };
  scripts(change: Partial<ScriptSettings>): void;
  /** Changes what the native code answers and gives the result. */
  installer(change?: Partial<InstallerSettings>): InstallerSettings;
  fail(ability: Ability, fails?: boolean): void;
  requests: DeviceRequests;
  /** A file that the application wrote, printed or was given. */
  file(uri: string): Promise<Blob>;
}

declare global {
  interface Window {
    device: DeviceConsole;
  }
}
