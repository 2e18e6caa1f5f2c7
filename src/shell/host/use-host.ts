/*
 * Gathers the captain store, the host's own state, the path and the phone's insets into one object
 * to draw from. useHost reads these sources first, derives the lists, shipping data and updates
 * from them, then hands the scene to the host and starts the reactions. isSignedIn and hasCard
 * read the finished object, to tell whether it can serve as a full Host and whether a card takes
 * the place of the screens.
 */
import { useLayoutEffect, useSyncExternalStore } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Host } from '@/contract/host';
import { api } from '@/core/backend/client';
import type { CaptainStore } from '@/core/store/captain-store';
import { useCaptain } from '@/core/store/use-captain';
import type { ApkRelease } from '@/core/updates/update-state';
import { useUpdates } from '@/core/updates/use-updates';
import { useReducedMotion } from '@/platform/reduced-motion';
import { shippingUrgent } from '@/shipping/board/shipping-urgent';
import { useShippingCompanies } from '@/shipping/use-shipping-companies';
import { useShippingDue } from '@/shipping/use-shipping-due';
import { host } from './host';
import { offeredUpdate } from './operations/updates';
import { usePath } from './path';
import { useReactions } from './reactions/use-reactions';
import { type ScreenChange, screenOfPath } from './screens';
import { tabBarOf } from './tab-bar';
import { useScreenChange } from './use-screen-change';

type SignIn = Pick<CaptainStore, 'gate' | 'loading' | 'error' | 'login'>;

/** The host as the frame sees it, also while nobody is signed in. */
export interface FrameHost extends Omit<Host, 'snapshot'>, SignIn, ReturnType<typeof tabBarOf> {
  /**
   * May be null, because the frame is drawn before sign-in too; isSignedIn narrows it for code
   * that needs records.
   */
  snapshot: CaptainStore['snapshot'];
  transition: ScreenChange;
  /** Fresh records; orders that are new keep waiting behind their button. */
  refreshData: () => void;
  updatePrompt: ApkRelease | null;
  /** False until it is known whether the fingerprint lock covers this captain: show nothing of the snapshot yet. */
  lockKnown: boolean;
}

export const isSignedIn = (frame: FrameHost): frame is FrameHost & Host => frame.snapshot !== null;

/** Whether a card stands where the screens would be. */
export const hasCard = ({ gate, loading, snapshot, lockKnown }: FrameHost): boolean =>
  gate !== null || (loading && !snapshot) || !lockKnown;

/** Draws the host and keeps its reactions going, so only one component may call it. */
export function useHost(): FrameHost {
  const captain = useCaptain();
  // React calls both functions detached from host, so neither may rely on this. drawn has to
  // return the same object until something changed, or React would draw again without end.
  const state = useSyncExternalStore(host.subscribe, host.drawn);
  const screen = screenOfPath(usePath());
  const insets = useSafeAreaInsets();
  const isMotionReduced = useReducedMotion();
  const transition = useScreenChange(screen);

  const { snapshot, prefs, readonly, busy, gate } = captain;
  // Signed out and readonly both count as not online, which holds back the update and shipping
  // hooks alike.
  const isOnline = snapshot !== null && !readonly;
  const updates = useUpdates(isOnline && !gate, prefs.autoDownload);

  const lists = host.listsOf(captain, state);
  const isShippingLive = isOnline && lists.shippingOn;
  // Sums the shipping orders up in one string: ids a and b at stages x and y give a:x,b:y. It
  // changes when an order joins, leaves, moves or reaches another stage, but stays equal when only
  // the array is new.
  const shippingKey = lists.shippingOrders.map((order) => `${order.id}:${order.shipping_stage}`).join(',');
  const { companies, askIfMissing } = useShippingCompanies(isShippingLive);
  const due = useShippingDue(isShippingLive, shippingKey, askIfMissing);

  // A layout effect runs before the passive effects of the same drawing, so reactions that use
  // useEffect already find the new scene in the host.
  useLayoutEffect(() => host.setScene({ screen, updates, insets }), [screen, updates, insets]);
  useReactions(host, { captain, state, screen });

  // The order matters: a later spread wins over an earlier one with the same name, and the fields
  // written out below win over those spread above them. lockKnown compares owners, so a check made
  // for one captain does not count for the next.
  return {
    ...captain,
    ...state,
    ...lists,
    ...host.actions,
    ...tabBarOf(prefs, screen),
    store: captain,
    api,
    refs: host.refs,
    refresh: { refreshing: state.refreshing, onRefresh: () => void host.pull() },
    refreshData: () => void host.refreshData(),

    screen,
    transition,
    insets,
    motion: prefs.motion === 'full' && !isMotionReduced,

    updates,
    updatePrompt: offeredUpdate({ screen, updates }, state, busy),
    lockKnown: snapshot === null || state.lockCheckedFor === snapshot.owner,

    companies,
    due,
    dueMap: due.map,
    shippingUrgentCount: shippingUrgent(lists.shippingOrders, due.map),
  };
}
