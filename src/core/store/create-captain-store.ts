/*
 * Assembles the store: one zustand state, a memory around it, and groups of operations that share
 * that memory. Leftovers and refreshing are made first because later parts take them as arguments.
 * Nothing is followed until start is called, and what start returns ends it.
 */
import { createStore } from 'zustand/vanilla';
import type { CaptainStore, CaptainStoreHandle, StoreOperations, StoreState } from './captain-store';
import { createChanges } from './changes';
import { createDrafts } from './drafts';
import { followEvents } from './events';
import { createLeftovers } from './leftovers';
import { createMemory, nobody } from './memory';
import { createRefresh } from './refresh';
import type { StoreServices } from './services';
import { createSignIn } from './sign-in';

const initialState: StoreState = {
  ...nobody,
  loading: true,
  busy: false,
  error: '',
  gate: null,
};

/** The one owner of the session and of everything shown about the signed-in captain. */
export function createCaptainStore(services: StoreServices): CaptainStoreHandle {
  const state = createStore<StoreState>(() => initialState);
  const memory = createMemory(services, state);
  const leftovers = createLeftovers(services, memory);
  const refreshing = createRefresh(services, memory, leftovers);
  const { refresh, refreshAfterChange, refreshAnew } = refreshing;
  const operations: StoreOperations = {
    refresh,
    refreshAfterChange,
    refreshAnew,
    ...createSignIn(services, memory, leftovers, refreshing),
    ...createChanges(services.vault, memory, refreshing),
    ...createDrafts(memory),
  };

  // get hands out this same object until the state changes. The listener below is added before the
  // handle is given out, and zustand calls listeners in the order they were added, so subscribers
  // find the record already renewed.
  let record: CaptainStore = { ...state.getState(), ...operations };
  state.subscribe((next) => {
    record = { ...next, ...operations };
  });
  return {
    get: () => record,
    subscribe: state.subscribe,
    workAhead: (work) => memory.workAhead.push(work),
    start: () => followEvents(services, memory, refreshing),
  };
}
