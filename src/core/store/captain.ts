/*
 * Builds the app's store from the real services of the phone and the backend, fitted to the shape
 * `createCaptainStore` takes. Session events, foreground states and network readings are
 * translated into the store's own few words on the way in, so a new value from a library is dealt
 * with here. Watching the session or the records gives back a function that ends it.
 */
import { api, client, currentSession, leaveLine, storedSession } from '@/core/backend/client';
import { push } from '@/core/push/push';
import { authStorage } from '@/core/session/auth-storage';
import { vault } from '@/core/vault/vault';
import { reportAppVersion } from '@/core/version-report';
import { clock } from '@/platform/clock';
import { foreground } from '@/platform/foreground';
import { nativeInstaller } from '@/platform/native-installer';
import { type NetworkStatus, network } from '@/platform/network';
import type { ConnectionReport } from './connection';
import { createCaptainStore } from './create-captain-store';
import type { SessionEvent, StoreServices } from './services';

const watchedTables = ['orders', 'captain_payments', 'price_requests', 'notifications'];

const sessionEvents: Record<string, SessionEvent> = {
  SIGNED_IN: 'SIGNED_IN',
  SIGNED_OUT: 'SIGNED_OUT',
  TOKEN_REFRESHED: 'TOKEN_REFRESHED',
};

const session: StoreServices['session'] = {
  current: currentSession,
  stored: storedSession,
  leaveLine,
  // The client itself finds no session once the captain counts as signed out, and would tell the server nothing.
  signOut: () => client.auth.signOut({ scope: 'local' }),
  // Names the session by its token, so it does not depend on the client still holding one.
  end: (token) => client.auth.admin.signOut(token, 'local'),
  clear: authStorage.clear,
  onEvent(listener) {
    // An event without an entry, such as `USER_UPDATED`, arrives as `other`.
    const { data } = client.auth.onAuthStateChange((event) => listener(sessionEvents[event] ?? 'other'));
    return () => data.subscription.unsubscribe();
  },
  keepFresh: (isOn) => void (isOn ? client.auth.startAutoRefresh() : client.auth.stopAutoRefresh()),
};

const watchRecords: StoreServices['watchRecords'] = (captain, onChange) => {
  const channel = client.channel(`captain-native-${captain}`);
  // The handlers go on before `subscribe`, as a channel takes no new ones for database changes
  // once it has joined.
  for (const table of watchedTables)
    channel.on('postgres_changes', { event: '*', schema: 'public', table }, onChange);
  channel.subscribe();
  return () => void client.removeChannel(channel);
};

// What the phone cannot tell counts as connected.
function reportOf({ isConnected, isInternetReachable }: NetworkStatus): ConnectionReport {
  // Checked first, so a missing connection wins over an unreachable internet. With both values
  // null the report is `connected`; with true and false it is `unreachable`.
  if (isConnected === false) return 'lost';
  return isInternetReachable === false ? 'unreachable' : 'connected';
}

/** The one store of the process. */
export const captainStore = createCaptainStore({
  clock,
  vault,
  api,
  session,
  watchRecords,
  foreground: {
    isActive: () => foreground.state() === 'active',
    onChange: (listener) => foreground.onChange((state) => listener(state === 'active')),
  },
  network: {
    read: () => network.read().then(reportOf),
    onChange: (listener) => network.onChange((status) => listener(reportOf(status))),
  },
  unbindPush: push.unbind,
  reportVersion: reportAppVersion,
  hideNotificationAmounts: async (isHidden) => {
    try {
      // Without a native installer this does nothing.
      await nativeInstaller?.setNotificationPrivacy(isHidden);
    } catch {
      // Newer scripts can meet an older installation that cannot do it.
    }
  },
});
