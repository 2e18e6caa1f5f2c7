import { useEffect, useSyncExternalStore } from 'react';
import { captainStore } from './captain';
import type { CaptainStore } from './captain-store';

/** The central store as it is now; the component that calls this keeps it running. */
export function useCaptain(): CaptainStore {
  useEffect(captainStore.start, []);
  return useSyncExternalStore(captainStore.subscribe, captainStore.get);
}
