import { createRef } from 'react';
import { createStore } from 'zustand/vanilla';
import { shallow } from 'zustand/vanilla/shallow';
import type { Insets } from '@/contract/host';
import type { HostLists } from '@/contract/host-lists';
import type { HostNotes, HostRefs } from '@/contract/host-notes';
import type { HostState } from '@/contract/host-state';
import type { Api } from '@/core/api/create-api';
import type { CaptainStore } from '@/core/store/captain-store';
import type { UpdateState } from '@/core/updates/update-state';
import { lensKeyOf } from '@/domain/lenses/lenses';
import type { Id } from '@/domain/records/vocabulary';
import type { ScreenKey } from '@/domain/screen-key';
import type { biometric } from '@/shell/fingerprint/biometric';
import { createLists } from './lists/lists';
import { initialState } from './state';

type Operation =
  | 'captainShippingSettings'
  | 'catalog'
  | 'deliver'
  | 'editOrder'
  | 'order'
  | 'resumeOrder'
  | 'setPlan'
  | 'status'
  | 'submitSale';

/** What the host is built on; a test hands in its own. */
export interface HostParts {
  /** The central store as it stands now. */
  captain: () => CaptainStore;
  /** Tells of every change of the central store, before anything is drawn again. */
  onCaptain: (listener: () => void) => () => void;
  api: Pick<Api, Operation>;
  push: {
    enable: (ask?: boolean) => Promise<unknown>;
    listen: (onOrder: (id: Id) => void, onRefresh: () => void) => () => void;
  };
  biometric: Pick<typeof biometric, 'owner' | 'enable' | 'disable'>;
  /** Replaces the route; there is no history of screens. */
  replace: (screen: ScreenKey) => void;
}

/** What only the drawing knows. */
export interface Scene {
  screen: ScreenKey;
  updates: Pick<UpdateState, 'release' | 'check'> | null;
  insets: Insets;
}

/** The ground of every operation. All of it is asked anew at each use, so a late answer meets the newest state. */
export interface HostCore extends HostParts {
  get: () => HostState;
  set: (change: Partial<HostState>) => void;
  subscribe: (listener: () => void) => () => void;
  /** The state as it is drawn: another one unless only `listScrolling` has changed, which nothing shows. */
  drawn: () => HostState;
  lists: () => HostLists;
  /** The lists of one drawing. */
  listsOf: (captain: CaptainStore, state: HostState) => HostLists;
  notes: () => HostNotes;
  remember: (notes: Partial<HostNotes>) => void;
  scene: () => Scene;
  setScene: (scene: Partial<Scene>) => void;
  refs: HostRefs;
}

/** An arrangement belongs to the list that it was begun for. */
function withoutStrayDraft(state: HostState): HostState {
  if (!state.arrange || state.arrange.lensKey === lensKeyOf(state.listTab)) return state;
  return { ...state, arrange: null, arrangeReview: false, arrangeError: '' };
}

export function createCore(parts: HostParts): HostCore {
  const store = createStore(initialState);
  let drawn = store.getState();
  const derive = createLists();
  const listsOf: HostCore['listsOf'] = ({ snapshot, prefs, prepared }, state) =>
    derive(snapshot, prefs, prepared, state);
  let notes: HostNotes = {
    leaveGuard: null,
    depositPending: false,
    settlementPending: false,
    topOrder: null,
  };
  let scene: Scene = {
    screen: 'home',
    updates: null,
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
  };

  return {
    ...parts,
    get: store.getState,
    // Every publication draws the host anew: what changes nothing is not published.
    set(change) {
      const state = store.getState();
      const next = withoutStrayDraft({ ...state, ...change });
      if (!shallow(state, next)) store.setState(next);
    },
    subscribe: store.subscribe,
    drawn() {
      const state = store.getState();
      if (!shallow({ ...drawn, listScrolling: state.listScrolling }, state)) drawn = state;
      return drawn;
    },
    lists: () => listsOf(parts.captain(), store.getState()),
    listsOf,
    notes: () => notes,
    remember(told) {
      notes = { ...notes, ...told };
    },
    scene: () => scene,
    setScene(seen) {
      scene = { ...scene, ...seen };
    },
    refs: {
      root: createRef(),
      content: createRef(),
      bell: createRef(),
      cartAnchor: createRef(),
      ordersList: createRef(),
    },
  };
}
