/*
 * Builds a complete host for tests from the test host, with fixed values for what the frame adds
 * to it. Later entries replace earlier ones, so the order of the spreads matters and the caller's
 * change comes last.
 */
import type { Host } from '@/contract/host';
import { api } from '@/core/backend/client';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { testHost } from '@/shell/host/host.fixture';
import { tabBarOf } from '@/shell/host/tab-bar';
import type { FrameHost } from '@/shell/host/use-host';

const nothing = () => undefined;

/** A host as a screen or a sheet gets it, on a quiet day; its actions work. */
export function drawnHost(change: Partial<FrameHost & Host> = {}): FrameHost & Host {
  // The change is laid over the result and not worked into it. A new screen leaves the tab bar
  // worked out for "home", and a given updates object replaces the whole one below, so it has to
  // be complete.
  const { host } = testHost();
  const captain = host.captain();
  return {
    ...captain,
    ...host.get(),
    ...host.lists(),
    ...host.actions,
    ...tabBarOf(captain.prefs, 'home'),
    snapshot: testSnapshot(),
    store: captain,
    api,
    refs: host.refs,
    refresh: { refreshing: false, onRefresh: nothing },
    refreshData: nothing,
    screen: 'home',
    transition: { screen: 'home', kind: 'fade' },
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
    motion: false,
    updates: {
      supported: false,
      release: null,
      checking: false,
      downloading: false,
      installing: false,
      progress: 0,
      isReady: false,
      problem: '',
      check: async () => null,
      download: async () => undefined,
      install: async () => undefined,
    },
    updatePrompt: null,
    lockKnown: true,
    companies: {},
    due: { map: {}, state: 'idle', error: '', refresh: nothing },
    dueMap: {},
    shippingUrgentCount: 0,
    ...change,
  };
}
