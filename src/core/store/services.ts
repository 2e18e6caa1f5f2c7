import type { Api } from '@/core/api/create-api';
import type { AuthSession } from '@/core/session/auth-session';
import type { Vault } from '@/core/vault/create-vault';
import type { Id } from '@/domain/records/vocabulary';
import type { ConnectionReport } from './connection';

export type SessionEvent = 'SIGNED_IN' | 'SIGNED_OUT' | 'TOKEN_REFRESHED' | 'other';

/** Everything around the store, handed in so that its races can be played through in a test. */
export interface StoreServices {
  clock: { now: () => number; monotonic: () => number };
  vault: Pick<Vault, 'get' | 'set' | 'remove' | 'removeAll' | 'clearAccount' | 'replaceDamagedKey'>;
  api: Pick<Api, 'login' | 'profile' | 'load'>;
  session: {
    /** Fails with `NetworkError` when the backend cannot be reached. */
    current: () => Promise<AuthSession | null>;
    /** The session as it lies on this device, expired or not. */
    stored: () => Promise<AuthSession | null>;
    /** Has a renewal that hangs on a line that is gone begin anew. */
    leaveLine: () => void;
    /** Ends the session on this device. */
    signOut: () => Promise<unknown>;
    /** Ends the session of this access token for the server. */
    end: (token: string) => Promise<unknown>;
    /** Removes every stored session. */
    clear: () => Promise<void>;
    onEvent: (listener: (event: SessionEvent) => void) => () => void;
    keepFresh: (isOn: boolean) => void;
  };
  /** Tells of every change in the captain's records. */
  watchRecords: (captain: Id, onChange: () => void) => () => void;
  foreground: { isActive: () => boolean; onChange: (listener: (isActive: boolean) => void) => () => void };
  network: {
    read: () => Promise<ConnectionReport>;
    onChange: (listener: (report: ConnectionReport) => void) => () => void;
  };
  unbindPush: () => Promise<unknown>;
  reportVersion: (owner: Id | undefined) => void;
  hideNotificationAmounts: (isHidden: boolean) => void;
}
