import { useEffect } from 'react';
import { clock } from '@/platform/clock';
import type { HostObject } from '@/shell/host/create-host';

const TICK = 30_000;

/** Moves the clock of due times; it stands still while the orders list is scrolled. */
export function useClock(host: HostObject, isScrolling: boolean) {
  useEffect(() => {
    if (isScrolling) return;
    const timer = setInterval(() => host.set({ now: clock.now() }), TICK);
    return () => clearInterval(timer);
  }, [host, isScrolling]);
}
