import { useEffect } from 'react';
import { clock } from '@/platform/clock';
import type { HostObject } from '@/shell/host/create-host';

const TICK = 30_000;

/** Moves the clock of due times; it stands still while the orders list is scrolled. */
export function useClock(host: HostObject) {
  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined;
    const follow = () => {
      const { listScrolling } = host.get();
      if (listScrolling) {
        clearInterval(timer);
        timer = undefined;
      } else timer ??= setInterval(() => host.set({ now: clock.now() }), TICK);
    };
    follow();
    const leave = host.subscribe(follow);
    return () => {
      leave();
      clearInterval(timer);
    };
  }, [host]);
}
