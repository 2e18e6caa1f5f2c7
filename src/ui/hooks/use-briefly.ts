import { useRecyclingState } from '@shopify/flash-list';
import { useEffect } from 'react';

/**
 * A mark that goes off by itself; setting it again meanwhile does not lengthen it. It is also off as soon as another
 * thing is marked than `of`.
 */
export function useBriefly(ms: number, of?: string): [on: boolean, mark: () => void] {
  const [on, setOn] = useRecyclingState(false, [of]);

  useEffect(() => {
    if (!on) return;
    const timer = setTimeout(() => setOn(false), ms);
    return () => clearTimeout(timer);
  }, [on, ms, setOn]);

  return [on, () => setOn(true)];
}
