import type { Memory } from './memory';
import type { SessionEvent, StoreServices } from './services';

const POLL_MS = 20_000;
const RECHECK_MS = 1_000;

interface Reactions {
  refresh: () => Promise<boolean>;
  revalidate: () => void;
}

/** Starts what keeps the store up to date; what it gives ends it all. */
export function followEvents(
  services: StoreServices,
  memory: Memory,
  { refresh, revalidate }: Reactions,
): () => void {
  const { session, foreground, network, watchRecords, reportVersion, hideNotificationAmounts } = services;
  const again = () => void refresh();

  const onSession: Record<SessionEvent, () => void> = {
    SIGNED_OUT() {
      memory.generation += 1;
      memory.accessBlocked = false;
      memory.clearShown({ gate: null, loading: false }).catch(() => undefined);
    },
    // A call to the backend from inside its own event would wait for itself.
    SIGNED_IN: () => void setTimeout(again, 0),
    TOKEN_REFRESHED: () => void setTimeout(again, 0),
    other: () => undefined,
  };

  function onNetwork(isConnected: boolean) {
    const isBack = isConnected && !memory.online;
    memory.online = isConnected;
    const { snapshot, gate } = memory.get();
    if (!isConnected && snapshot) {
      memory.publish({ readonly: true });
      revalidate();
    } else if (isBack && foreground.isActive()) {
      if (gate && snapshot) memory.publish({ gate: 'checking' });
      again();
    }
  }

  const readNetwork = () => void network.isConnected().then(onNetwork, () => undefined);

  function onForeground(isActive: boolean) {
    session.keepFresh(isActive);
    if (!isActive) return;
    reportVersion(memory.get().snapshot?.owner);
    readNetwork();
    revalidate();
    again();
  }

  const whileActive = (work: () => void) => () => {
    if (foreground.isActive()) work();
  };
  const timers = [setInterval(whileActive(again), POLL_MS), setInterval(whileActive(revalidate), RECHECK_MS)];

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
  readNetwork();
  again();

  return () => {
    timers.forEach(clearInterval);
    for (const end of endings) end();
  };
}
