import { useEffect, useState } from 'react';
import { clock } from '@/platform/clock';

const LOOK_MS = 10_000;

/** The present as far as a drawing needs it; work that starts now asks the clock itself. */
export function useNow(): number {
  const [now, setNow] = useState(clock.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(clock.now()), LOOK_MS);
    return () => clearInterval(timer);
  }, []);
  return now;
}
