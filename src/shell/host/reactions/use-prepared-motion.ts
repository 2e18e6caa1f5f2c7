import { useEffect } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import { prepareMotion } from '@/ui/motion/prepare-motion';

const HOME_IS_DRAWN = 1000;

/** Prepares what the first sheet needs while the captain still looks at the day. */
export function usePreparedMotion(owner: Id | undefined) {
  useEffect(() => {
    if (!owner) return;
    const timer = setTimeout(prepareMotion, HOME_IS_DRAWN);
    return () => clearTimeout(timer);
  }, [owner]);
}
