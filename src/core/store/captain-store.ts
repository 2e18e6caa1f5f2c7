import type { PreparedMap } from '@/core/basket/picking';
import type { Preferences } from '@/domain/preferences';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { Trace } from './lost-answers';

/** Why nothing can be shown or changed: null while all is well. */
export type Gate = 'checking' | 'offline' | 'access' | 'unavailable' | null;

export type SnapshotPatch = (snapshot: CaptainSnapshot) => CaptainSnapshot;

export interface StoreState {
  snapshot: CaptainSnapshot | null;
  /** No refresh has finished yet. */
  loading: boolean;
  /** The snapshot is a saved copy, or may no longer be read: changes are refused. */
  readonly: boolean;
  /** A sign-in, a sign-out or a change runs. */
  busy: boolean;
  /** The banner over a saved copy, or why signing in failed. */
  error: string;
  gate: Gate;
  prefs: Preferences;
  prepared: PreparedMap;
}

export interface StoreOperations {
  /** True when it showed a snapshot fresh from the backend. */
  refresh: () => Promise<boolean>;
  /** The same with a refresh that begins after this call, so it knows of every change made before. */
  refreshAfterChange: () => Promise<boolean>;
  /** The same at once, in place of a refresh that may hang on a line that is gone. */
  refreshAnew: () => Promise<boolean>;
  login: (id: string, password: string) => Promise<void>;
  logout: () => Promise<void>;
  /** One change at a time. When its answer is lost, the refreshed day tells whether it was made. */
  mutate: <Result>(
    work: () => Promise<Result>,
    patch?: SnapshotPatch,
    trace?: Trace<Result>,
  ) => Promise<Result>;
  /** The same for a change that shows its own work and its result: others may run beside it. */
  settle: <Result>(work: () => Promise<Result>, trace: Trace<Result>) => Promise<Result>;
  savePreferences: (change: Partial<Preferences>) => Promise<void>;
  savePrepared: (update: (map: PreparedMap) => PreparedMap) => Promise<void>;
  /** What `saveDraft` keeps under this name; both fail once `owner` is no longer the captain on screen. */
  readDraft: <Draft>(owner: Id, name: string) => Promise<Draft | null>;
  /** Keeps a draft on the device until `owner` signs out, also without a connection; null removes it. */
  saveDraft: (owner: Id, name: string, draft: unknown) => Promise<void>;
}

export type CaptainStore = StoreState & StoreOperations;

export interface CaptainStoreHandle {
  get: () => CaptainStore;
  /** Told at every publication, before anything is drawn. */
  subscribe: (listener: () => void) => () => void;
  /** Has long work on fresh records done a moment before they show: with their drawing it would hold up the screen. */
  workAhead: (work: (snapshot: CaptainSnapshot) => void) => void;
  /** Starts the first refresh, the timers and the listeners; what it gives ends them. */
  start: () => () => void;
}
