import { REQUEST_LIMIT } from '@/core/backend/transport';
import type { ConnectionReport } from './connection';
import type { Memory } from './memory';
import type { createRefresh } from './refresh';
import type { SessionEvent, StoreServices } from './services';

const POLL_MS = 20_000;
const RECHECK_MS = 1_000;
/** A line that is connected but dead lets the first refresh wait for a minute. */
const LONG_START_MS = 3_000;

type Reactions = ReturnType<typeof createRefresh>;

/** Starts what keeps the store up to date; what it gives ends it all. */
export function followEvents(
  services: StoreServices,
  memory: Memory,
  { refresh, refreshAfterChange, refreshAnew, giveUp, revalidate, showSavedDay }: Reactions,
): () => void {
  const { clock, session, foreground, network } = services;
  const { watchRecords, reportVersion, hideNotificationAmounts } = services;
  const again = () => void refresh();

  const onSession: Record<SessionEvent, () => void> = {
    SIGNED_OUT() {
      memory.generation += 1;
      memory.accessBlocked = false;
      memory.clearShown({ gate: null, loading: false }).catch(() => undefined);
      // It finds nobody signed in, and removes what else they left. The next sign-in waits for it, and for nothing else.
      setTimeout(refreshAnew, 0);
    },
    // A call to the backend from inside its own event would wait for itself.
    SIGNED_IN: () => void setTimeout(again, 0),
    TOKEN_REFRESHED: () => void setTimeout(again, 0),
    other: () => undefined,
  };

  let reports = 0;
  /** When the captain went to another application. */
  let left = clock.now();

  function onNetwork(report: ConnectionReport) {
    reports += 1;
    const shouldAsk = memory.connection.tell(report);
    const isOnline = memory.connection.isOnline();
    const { snapshot, gate } = memory.get();
    if (!isOnline && snapshot) {
      memory.publish({ readonly: true });
      revalidate();
    }
    if (!isOnline && !snapshot) void showSavedDay();
    if (!shouldAsk) return;
    // What goes on may hang on the line before; a doubt alone ends nothing.
    if (isOnline && !memory.authBusy) giveUp();
    if (!foreground.isActive()) return;
    if (isOnline && gate && snapshot) memory.publish({ gate: 'checking' });
    void refreshAfterChange();
  }

  async function readNetwork() {
    const before = reports;
    const report = await network.read();
    // An event that came meanwhile is newer.
    if (before === reports) onNetwork(report);
  }

  function onForeground(isActive: boolean) {
    session.keepFresh(isActive);
    if (!isActive) {
      left = clock.now();
      return;
    }
    reportVersion(memory.get().snapshot?.owner);
    readNetwork().catch(() => undefined);
    revalidate();
    // A time limit sleeps with the phone: what should have ended by now is not waited for.
    void (clock.now() - left > REQUEST_LIMIT ? refreshAnew() : refresh());
  }

  const whileActive = (work: () => void) => () => {
    if (foreground.isActive()) work();
  };
  const timers = [setInterval(whileActive(again), POLL_MS), setInterval(whileActive(revalidate), RECHECK_MS)];
  const longStart = setTimeout(() => {
    if (memory.get().loading) void showSavedDay();
  }, LONG_START_MS);

  const endings = [
    session.onEvent((event) => onSession[event]()),
    foreground.onChange(onForeground),
    network.onChange(onNetwork),
    memory.watch(
      ({ snapshot }) => snapshot?.captain.id,
      (captain) => (captain === undefined ? undefined : watchRecords(captain, again)),
    ),
    memory.watch(
      ({ prefs }) => prefs.hideNotificationAmounts,
      (isHidden) => hideNotificationAmounts(isHidden),
    ),
    memory.watch(
      ({ snapshot, readonly }) => (readonly ? undefined : snapshot?.owner),
      (owner) => reportVersion(owner),
    ),
  ];
  session.keepFresh(foreground.isActive());
  readNetwork().catch(() => undefined);
  again();

  return () => {
    timers.forEach(clearInterval);
    clearTimeout(longStart);
    for (const end of endings) end();
  };
}
