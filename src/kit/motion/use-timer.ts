import { useEffect, useState } from 'react';

/** Forgets its earlier work when it is started again. */
export function createTimer() {
  let running: ReturnType<typeof setTimeout> | undefined;
  const stop = () => clearTimeout(running);
  return {
    stop,
    start: (ms: number, work: () => void) => {
      stop();
      running = setTimeout(work, ms);
    },
  };
}

/** A timer that ends with its component. */
export function useTimer() {
  const [timer] = useState(createTimer);
  useEffect(() => timer.stop, [timer]);
  return timer;
}
