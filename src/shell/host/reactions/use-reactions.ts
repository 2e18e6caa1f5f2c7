/*
 * Derives a few values from the captain store and the host state and hands them to the host's
 * effects, which all start from this single hook. The owner comes from the snapshot, so with
 * nobody signed in the hooks keyed on an account receive undefined or null. The effects share the
 * host object and report back by writing to it, which leads to the next drawing and new arguments.
 */
import type { HostState } from '@/contract/host-state';
import type { CaptainStore } from '@/core/store/captain-store';
import type { ScreenKey } from '@/domain/screen-key';
import type { HostObject } from '@/shell/host/create-host';
import { useAccountChange } from './use-account-change';
import { useBackButton } from './use-back-button';
import { useClock } from './use-clock';
import { useDueReminders } from './use-due-reminders';
import { useLinks } from './use-links';
import { usePreparedMotion } from './use-prepared-motion';
import { usePushBinding } from './use-push-binding';
import { usePushListener } from './use-push-listener';
import { useSaleCatalog } from './use-sale-catalog';
import { useSeenOrders } from './use-seen-orders';
import { useShippingAreas } from './use-shipping-areas';
import { useToastTimer } from './use-toast-timer';

interface Drawn {
  captain: CaptainStore;
  state: HostState;
  screen: ScreenKey;
}

/** Everything that the host does by itself: with time, with the account, and at the phone's call. */
export function useReactions(host: HostObject, { captain, state, screen }: Drawn) {
  const { snapshot, readonly, gate } = captain;
  const owner = snapshot?.owner;
  // A reminder is told once, so it waits until it can be seen.
  const isLocked = gate !== null || state.biometricLocked || state.lockCheckedFor !== owner;
  // An empty product list is still truthy and counts as loaded; only null asks for one. A stored
  // catalogError also switches this off, so a failed load is not repeated until that error is
  // cleared.
  const isCatalogMissing = screen === 'sale' && !readonly && !state.products && !state.catalogError;

  useAccountChange(host);
  useSeenOrders(host);
  usePreparedMotion(owner);
  useBackButton(host);

  useClock(host);
  useToastTimer(host, state.toast, state.confirmation !== null);
  useDueReminders(host, isLocked ? null : snapshot, state.now);

  usePushBinding(host, owner, !readonly);
  usePushListener(host, owner);
  useLinks(host, owner);
  useShippingAreas(host, owner, !readonly);
  // Leaving the sale screen turns the argument to null, and the effect's cleanup then drops an
  // answer still on its way.
  useSaleCatalog(host, isCatalogMissing && owner ? owner : null);
}
