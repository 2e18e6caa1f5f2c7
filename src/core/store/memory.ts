import type { StoreApi } from 'zustand/vanilla';
import { shallow } from 'zustand/vanilla/shallow';
import { type PreparedMap, reconcilePrepared } from '@/core/basket/picking';
import { privateStart } from '@/core/vault/private-key';
import { type LeaseClock, leaseAge, leaseClock, readableOffline } from '@/domain/lease';
import { defaults } from '@/domain/preferences';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { StoreState } from './captain-store';
import { createConnection } from './connection';
import { createQueue } from './create-queue';
import type { StoreServices } from './services';

export type Memory = ReturnType<typeof createMemory>;

/** The screen without a captain. */
export const nobody = {
  snapshot: null,
  readonly: false,
  prefs: defaults,
  prepared: {},
} satisfies Partial<StoreState>;

/**
 * What the store works with. The published state is read and written at once, so no decision waits for a
 * drawing; the rest here is never shown.
 */
export function createMemory({ clock, vault }: StoreServices, state: StoreApi<StoreState>) {
  const inTurn = createQueue();
  let lease: LeaseClock = { start: 0, savedAt: 0, elapsed: 0 };
  const awaiting: ((day: CaptainSnapshot | null) => void)[] = [];

  /** A snapshot ages from when it first came on screen; a change made to it does not make it younger. */
  function keepLease({ owner, savedAt }: CaptainSnapshot) {
    if (state.getState().snapshot?.owner !== owner || lease.savedAt !== savedAt)
      lease = leaseClock(savedAt, clock.now(), clock.monotonic());
  }

  const memory = {
    /** Rises with every sign-in and sign-out. */
    generation: 0,
    /** Rises with every change shown before the backend confirmed it. */
    patches: 0,
    /** A sign-in or a sign-out runs. */
    authBusy: false,
    /** A sign-in or a change runs. */
    mutating: false,
    inflight: null as Promise<boolean> | null,
    connection: createConnection(),
    /** The last refresh was refused access. */
    accessBlocked: false,
    /** Whose preferences and marks of the basket were read; until then the screen makes do with substitutes. */
    ownRecordsOf: null as Id | null,
    /** Ahead of the published map while it is being written. */
    prepared: nobody.prepared as PreparedMap,

    /** What others want done with fresh records before they show. */
    workAhead: [] as ((snapshot: CaptainSnapshot) => void)[],

    get: state.getState,

    elapsed: clock.monotonic,

    /** The next day that comes fresh from the backend, once it shows; null when the captain leaves before. */
    nextDay: () => new Promise<CaptainSnapshot | null>((resolve) => awaiting.push(resolve)),

    tellDay(day: CaptainSnapshot | null) {
      for (const tell of awaiting.splice(0)) tell(day);
    },

    /** What changes nothing is not published: every publication draws the host anew. */
    publish(change: Partial<StoreState>) {
      if (change.snapshot) keepLease(change.snapshot);
      const next = { ...state.getState(), ...change };
      if (!shallow(state.getState(), next)) state.setState(next);
    },

    /** Whether the captain has to wait for a sign-in, a sign-out or a change. */
    isBusy: () => memory.mutating || memory.authBusy,

    /** Whether a snapshot may be read without asking the backend, by both the wall clock and its lease. */
    isReadable(snapshot: CaptainSnapshot, user: Id = snapshot.owner) {
      const age = snapshot.savedAt === lease.savedAt ? leaseAge(lease, clock.monotonic()) : 0;
      return readableOffline(snapshot, user, clock.now(), age);
    },

    /** Drops the marks of the basket that no longer fit the orders, and tells whether there were any. */
    reconcile(orders: CaptainSnapshot['orders']) {
      const fitting = reconcilePrepared(orders, memory.prepared);
      const isChanged = JSON.stringify(fitting) !== JSON.stringify(memory.prepared);
      if (isChanged) memory.prepared = fitting;
      return isChanged;
    },

    /** Writes one entry after all earlier ones, so that a later value never loses to an earlier. */
    write: (key: string, value: unknown) => inTurn(() => vault.set(key, value)),

    /** Reads one entry as all earlier writing leaves it. */
    read: <Value>(key: string) => inTurn(() => vault.get<Value>(key)),

    remove: (key: string) => inTurn(() => vault.remove(key)),

    /** Removes a captain's private entries, also those that are still being written. */
    forget: (owner: Id) => inTurn(() => vault.clearAccount(owner)),

    /** Removes the private entries of every captain. */
    forgetAll: () => inTurn(() => vault.removeAll(privateStart)),

    /** Takes the captain off the screen, and their banner with them; why a sign-in failed stays. */
    clear(change: Partial<StoreState>) {
      const { snapshot, error } = state.getState();
      memory.prepared = nobody.prepared;
      memory.ownRecordsOf = null;
      memory.publish({ ...nobody, error: snapshot ? '' : error, ...change });
      memory.tellDay(null);
    },

    /** Takes the captain off the screen and their private entries off the device. */
    async clearShown(change: Partial<StoreState>) {
      const owner = state.getState().snapshot?.owner;
      memory.clear(change);
      if (owner !== undefined) await memory.forget(owner);
    },

    /** Calls `react` now and whenever the chosen value changes; what it gave is called before the next. */
    watch<Value>(choose: (shown: StoreState) => Value, react: (value: Value) => unknown) {
      let value = choose(state.getState());
      let end = react(value);
      const finish = () => {
        if (typeof end === 'function') end();
      };
      // A listener that publishes itself makes the state given to the others an old one.
      const unsubscribe = state.subscribe(() => {
        const next = choose(state.getState());
        if (next === value) return;
        value = next;
        finish();
        end = react(value);
      });
      return () => {
        unsubscribe();
        finish();
      };
    },
  };
  return memory;
}
