/*
 * Builds a real host with createHost around a record held in a closure, so that a test can drive
 * the host's actions and then look at its state. Changes to the record go through publish, which
 * swaps the record and then calls the listeners before it returns. The enrolled fingerprint owner
 * lives in a second variable that the biometric part reads and writes. A test gets the host, the
 * api mocks, publish and learn, with the host's actions spread beside them.
 */
import type { CaptainStore } from '@/core/store/captain-store';
import { defaults } from '@/domain/preferences';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { ScreenKey } from '@/domain/screen-key';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { createHost } from './create-host';
import type { HostParts } from './host-core';

/** A host over a store in memory, with a server that accepts everything. */
export function testHost(
  first: Partial<CaptainStore> = {},
  screen: ScreenKey = 'orders',
  enrolled: string | null = null,
) {
  const listeners = new Set<() => void>();
  // Does nothing until a mutate has run; each mutate puts its own function here, so just the
  // latest change can be learned of.
  let learn = (_day: CaptainSnapshot) => {};
  let record: CaptainStore = {
    snapshot: testSnapshot(),
    loading: false,
    readonly: false,
    busy: false,
    error: '',
    gate: null,
    prefs: defaults,
    prepared: {},
    refresh: jest.fn(async () => true),
    refreshAfterChange: jest.fn(async () => true),
    refreshAnew: jest.fn(async () => true),
    login: async () => undefined,
    logout: async () => publish({ snapshot: null }),
    async mutate(work, patch, trace) {
      // Kept from before the work, because trace.find compares the later day with this state.
      // Without a snapshot nothing is looked for.
      const before = record.snapshot;
      learn = (day) => {
        const found = before && trace?.find(day, before);
        if (found) trace?.late(found);
      };
      const result = await work();
      // Patches the snapshot as it stands after the work, which may itself have published. When
      // the work throws, this line is not reached and the record stays unpatched.
      if (patch && record.snapshot) publish({ snapshot: patch(record.snapshot) });
      return result;
    },
    settle: (work) => work(),
    savePreferences: async (change) => publish({ prefs: { ...record.prefs, ...change } }),
    savePrepared: async (update) => publish({ prepared: update(record.prepared) }),
    readDraft: async () => null,
    saveDraft: async () => undefined,
    ...first,
  };
  // The new record is in place before a listener runs, so a listener that calls captain() already
  // reads the change.
  function publish(change: Partial<CaptainStore>) {
    record = { ...record, ...change };
    for (const listener of listeners) listener();
  }

  const api = {
    captainShippingSettings: jest.fn<ReturnType<HostParts['api']['captainShippingSettings']>, []>(
      async () => ({
        areas: [],
      }),
    ),
    catalog: jest.fn<ReturnType<HostParts['api']['catalog']>, []>(async () => []),
    deliver: jest.fn(async (): Promise<unknown> => undefined),
    editOrder: jest.fn(async () => ({ changed: true })),
    order: jest.fn<ReturnType<HostParts['api']['order']>, []>(async () => null),
    resumeOrder: jest.fn(async (): Promise<unknown> => undefined),
    setPlan: jest.fn(async () => ({ captain_note: null, captain_eta: null })),
    status: jest.fn(async (): Promise<unknown> => undefined),
    submitSale: jest.fn(async () => ({ order_id: 'sale-1', order_no: 900 })),
  };
  let fingerprint = enrolled;

  const host = createHost({
    captain: () => record,
    onCaptain(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    api,
    push: { enable: jest.fn(async () => true), listen: jest.fn(() => () => undefined) },
    biometric: {
      owner: async () => fingerprint,
      async enable(owner) {
        fingerprint = owner;
      },
      async disable() {
        fingerprint = null;
      },
    },
    // Reads host when it is called, not when it is made: the constant has no value until
    // createHost has returned.
    replace: (next) => host.setScene({ screen: next }),
  });
  host.setScene({ screen });
  return {
    host,
    api,
    publish,
    /** The next day, which shows what became of a change whose answer was lost. */
    learn: (day: Partial<CaptainSnapshot>) => learn(testSnapshot(day)),
    ...host.actions,
  };
}

/**
 * Moves the fake clock by nothing, which still lets waiting promises go on. Needs
 * jest.useFakeTimers first.
 */
export const settled = () => jest.advanceTimersByTimeAsync(0);
