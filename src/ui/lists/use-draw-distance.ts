import { useEffect, useState } from 'react';

/** How far beyond the screen's edges a long list draws its rows. */
const USUAL = 250;

/** Milliseconds after the first rows are there, and how much further it draws then. */
const further: readonly [number, number][] = [
  [1000, 100],
  [1300, 200],
  [1600, 0],
];

/**
 * While a list scrolls it needs more rows than at rest. It draws those beforehand, once the captain sees it: the first
 * flick then finds views to hand on, and needn't build them.
 */
export function useDrawDistance(hasRows: boolean): number {
  const [distance, setDistance] = useState(USUAL);

  useEffect(() => {
    if (!hasRows) return;
    const steps = further.map(([time, more]) => setTimeout(() => setDistance(USUAL + more), time));
    return () => steps.forEach(clearTimeout);
  }, [hasRows]);

  return distance;
}
