import { useRef, useState } from 'react';
import type { RevealTarget } from './circular-reveal';

type Waiting = Record<'covered' | 'faded', (() => void)[]>;

/** For `CircularReveal`, with what can be waited for. */
export function useReveal() {
  const [at, setAt] = useState<RevealTarget | null>(null);
  const isShown = useRef(false);
  const waiting = useRef<Waiting>({ covered: [], faded: [] });

  const until = (moment: keyof Waiting) =>
    new Promise<void>((resolve) => {
      waiting.current[moment].push(resolve);
    });
  const reach = (moment: keyof Waiting) => {
    for (const goOn of waiting.current[moment].splice(0)) goOn();
  };

  return {
    /** Lets the circle grow, and ends when it covers the window. */
    cover: (target: RevealTarget) => {
      isShown.current = true;
      setAt(target);
      return until('covered');
    },
    /** Ends when there is no circle any more. */
    faded: async () => {
      if (isShown.current) await until('faded');
    },
    circle: {
      at,
      onCovered: () => reach('covered'),
      onDone: () => {
        isShown.current = false;
        setAt(null);
        reach('faded');
      },
    },
  };
}
