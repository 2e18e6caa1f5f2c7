import { useEffect, useState } from 'react';

/** A mark that goes off by itself; setting it again meanwhile does not lengthen it. */
export function useBriefly(ms: number): [on: boolean, mark: () => void] {
  const [on, setOn] = useState(false);

  useEffect(() => {
    if (!on) return;
    const timer = setTimeout(() => setOn(false), ms);
    return () => clearTimeout(timer);
  }, [on, ms]);

  return [on, () => setOn(true)];
}
