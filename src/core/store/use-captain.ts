import { useEffect, useSyncExternalStore } from 'react';
import { captainStore } from './captain';
import type { CaptainStore } from './captain-store';

let isRunning = false;

/** Once for the process: the navigation may mount the host anew, and a restart would miss what happens meanwhile. */
function keepRunning() {
  if (isRunning) return;
  isRunning = true;
  captainStore.start();
}

/** The central store as it is now. The first component that draws it starts it. */
export function useCaptain(): CaptainStore {
  useEffect(keepRunning, []);
  return useSyncExternalStore(captainStore.subscribe, captainStore.get);
}
