import type { StoreApi } from 'zustand/vanilla';
import { shallow } from 'zustand/vanilla/shallow';
import type { PreparedMap } from '@/core/basket/picking';
import { type LeaseClock, leaseAge, leaseClock, readableOffline } from '@/domain/lease';
import { defaults } from '@/domain/preferences';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import type { StoreState } from './captain-store';
import type { StoreServices } from './services';

export type Memory = ReturnType<typeof createMemory>;

/**
 * What the store works with. The published state is read and written at once, so no decision waits for a
 * drawing; the rest here is never shown.
 */
export function createMemory({ clock, vault }: StoreServices, state: StoreApi<StoreState>) {
  let writes: Promise<unknown> = Promise.resolve();
  let lease: LeaseClock = { start: 0, savedAt: 0, elapsed: 0 };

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
    online: true,
    /** The last refresh was refused access. */
    accessBlocked: false,
    /** Ahead of the published map while it is being written. */
    prepared: {} as PreparedMap,

    get: state.getState,
    /** What changes nothing is not published: every publication draws the host anew. */
    publish(change: Partial<StoreState>) {
      const next = { ...state.getState(), ...change };
      if (!shallow(state.getState(), next)) state.setState(next);
    },

    /** Whether the captain has to wait for a sign-in, a sign-out or a change. */
    publishBusy: () => memory.publish({ busy: memory.mutating || memory.authBusy }),

    publishPrepared(prepared: PreparedMap) {
      memory.prepared = prepared;
      state.setState({ prepared });
    },

    /** Shows a snapshot together with whatever else changes, and starts its lease unless it runs already. */
    show(snapshot: CaptainSnapshot | null, change: Partial<StoreState> = {}) {
      const held = state.getState().snapshot;
      if (snapshot && (held?.owner !== snapshot.owner || lease.savedAt !== snapshot.savedAt))
        lease = leaseClock(snapshot.savedAt, clock.now(), clock.monotonic());
      state.setState({ ...change, snapshot });
    },

    /** The age of a copy by the clock that nobody can set back; 0 for one that was not on screen. */
    ageOf: ({ savedAt }: CaptainSnapshot) =>
      savedAt === lease.savedAt ? leaseAge(lease, clock.monotonic()) : 0,

    isReadable(snapshot: CaptainSnapshot, user: Id = snapshot.owner) {
      return readableOffline(snapshot, user, clock.now(), memory.ageOf(snapshot));
    },

    /** Writes one entry after all earlier ones, so that a later value never loses to an earlier. */
    write(key: string, value: unknown): Promise<void> {
      const write = writes.then(() => vault.set(key, value));
      writes = write.catch(() => undefined);
      return write;
    },

    written: () => writes,

    /** Calls `react` now and whenever the chosen value changes; what it gave is called before the next. */
    watch<Value>(choose: (shown: StoreState) => Value, react: (value: Value) => unknown) {
      let value = choose(state.getState());
      let end = react(value);
      const finish = () => {
        if (typeof end === 'function') end();
      };
      const unsubscribe = state.subscribe((shown) => {
        const next = choose(shown);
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

    /** Takes the account off the screen and its private entries off the device. */
    async clearShown() {
      const owner = state.getState().snapshot?.owner;
      memory.prepared = {};
      memory.show(null, { prepared: {}, prefs: defaults, readonly: false });
      if (owner === undefined) return;
      await writes;
      await vault.clearAccount(owner);
    },
  };
  return memory;
}
