/*
 * Builds a captain store over services held in memory, so that a test steers clock, session,
 * network and backend through one mutable `world`. Clock, session and vault look into `world` at
 * each call, so a change to it counts from the next call on. Listeners the store registers land in
 * `world`, where the test fires them. `createWorld` gives a store that has not started, `signedIn`
 * one that has refreshed once, and what `start` begins ends after the test.
 */
import { testOrder } from '@/domain/order-fixture';
import type { Order } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { ConnectionReport } from './connection';
import { createCaptainStore } from './create-captain-store';
import type { SessionEvent, StoreServices } from './services';

export const HOUR = 3_600_000;
const START = Date.parse('2026-03-10T08:00:00Z');

/** A promise that the test ends when it wants. */
export function deferred<Value = void>() {
  // The promise runs its callback at once, so this placeholder is replaced before `resolve` is
  // handed out.
  let resolve: (value: Value) => void = () => undefined;
  const promise = new Promise<Value>((onResolve) => {
    resolve = onResolve;
  });
  return { promise, resolve };
}

/** Lets everything happen that waits for nothing from outside. */
export const settle = () => new Promise<void>((resolve) => setImmediate(resolve));

export const order = (id: string, status: Order['status'] = 'assigned') => testOrder({ id, status });

/** What a change shows before the backend confirmed it. */
export const withOrders =
  (...orders: Order[]) =>
  (snapshot: CaptainSnapshot): CaptainSnapshot => ({ ...snapshot, orders });

interface Start {
  user?: string | null;
  entries?: Record<string, unknown>;
}

const running: (() => void)[] = [];
afterEach(() => {
  // `splice(0)` empties the list while handing over its content, so no store is ended again after
  // a later test.
  for (const end of running.splice(0)) end();
});

/** A phone with a backend that answers at once, until a test says otherwise. */
export function createWorld({ user = 'user-1', entries = {} }: Start = {}) {
  const world = {
    now: START,
    monotonic: 1_000,
    user,
    isActive: true,
    expiresIn: 10 * HOUR,
    saved: new Map<string, unknown>(Object.entries(entries)),
    orders: [order('one')],
    onSession: (_event: SessionEvent) => {},
    onNetwork: (_report: ConnectionReport) => {},
    onForeground: (_isActive: boolean) => {},
    onRecords: () => {},
    watched: [] as string[],
    load: jest.fn(async (_signal?: AbortSignal) => {}),
    readNetwork: jest.fn(async (): Promise<ConnectionReport> => 'connected'),
    readSession: jest.fn(async () => {}),
    login: jest.fn(async () => {}),
    read: jest.fn(async (_key: string) => {}),
    write: jest.fn(async (_key: string) => {}),
    unbindPush: jest.fn(async () => {}),
    clearSessions: jest.fn(async () => {}),
    reportVersion: jest.fn(),
    hideNotificationAmounts: jest.fn(),
    /** The private entries and the flags that lie on the phone. */
    keys: () => [...world.saved.keys()].sort(),
  };
  // Expiry is in seconds, the clock in milliseconds: 10 hours give 36,000 seconds from now. It is
  // worked out anew from `now`, so moving the clock alone does not bring it closer.
  const session = () =>
    world.user === null
      ? null
      : { user: { id: world.user }, expires_at: (world.now + world.expiresIn) / 1_000 };

  const removeAll = async (start: string) => {
    for (const key of world.keys()) if (key.startsWith(start)) world.saved.delete(key);
  };

  const services: StoreServices = {
    clock: { now: () => world.now, monotonic: () => world.monotonic },
    vault: {
      get: async <Value>(key: string) => {
        // The mock is awaited first, so a test can delay a read or make it fail. A missing entry
        // reads as null.
        await world.read(key);
        return (world.saved.get(key) as Value) ?? null;
      },
      set: async (key, value) => {
        // When `write` rejects, the entry keeps its former value.
        await world.write(key);
        world.saved.set(key, value);
      },
      remove: async (key) => void world.saved.delete(key),
      removeAll,
      // The closing colon keeps `user-1` from also clearing `user-10`.
      clearAccount: (owner) => removeAll(`private:${owner}:`),
      replaceDamagedKey: async () => undefined,
    },
    api: {
      login: async () => (await world.login()) as never,
      profile: async () => ({ id: `captain of ${world.user}`, active: true }) as never,
      load: async ({ user }, captain, signal) => {
        // Taken before the wait: a load held open answers with the orders of its beginning,
        // whatever the test sets meanwhile. `savedAt` is read after it.
        const { orders } = world;
        await world.load(signal);
        return { owner: user.id, captain, orders, savedAt: world.now } as never;
      },
    },
    session: {
      current: async () => {
        await world.readSession();
        return session() as never;
      },
      stored: async () => session() as never,
      leaveLine: () => undefined,
      signOut: async () => undefined,
      end: async () => undefined,
      clear: world.clearSessions,
      onEvent(listener) {
        world.onSession = listener;
        return () => undefined;
      },
      keepFresh: () => undefined,
    },
    watchRecords(captain, onChange) {
      world.watched.push(captain);
      world.onRecords = onChange;
      // Leaves in `watched` the captains whose watching has not ended.
      return () => void world.watched.splice(world.watched.indexOf(captain), 1);
    },
    foreground: {
      isActive: () => world.isActive,
      onChange(listener) {
        world.onForeground = listener;
        return () => undefined;
      },
    },
    network: {
      read: world.readNetwork,
      onChange(listener) {
        world.onNetwork = listener;
        return () => undefined;
      },
    },
    unbindPush: world.unbindPush,
    reportVersion: world.reportVersion,
    hideNotificationAmounts: world.hideNotificationAmounts,
  };
  const store = createCaptainStore(services);
  return { world, store, start: () => running.push(store.start()) };
}

/** The same with a captain on screen. */
export async function signedIn(start?: Start) {
  const made = createWorld(start);
  await made.store.get().refresh();
  // Forgets the load of the first refresh, so a test counts from zero; the mock still answers at
  // once.
  made.world.load.mockClear();
  return made;
}
