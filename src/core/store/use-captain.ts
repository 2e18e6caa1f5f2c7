import { useSyncExternalStore } from 'react';
import { captainStore } from './captain';
import type { CaptainStore } from './captain-store';

/** The central store as it is now. */
export const useCaptain = (): CaptainStore => useSyncExternalStore(captainStore.subscribe, captainStore.get);
