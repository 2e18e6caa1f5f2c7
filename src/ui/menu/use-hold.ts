import { useEffect, useRef } from 'react';
import { useNewest } from '@/kit/drafts/use-newest';
import type { Point, TouchWatcher } from './touch-view';

export const HOLD = 400;
/** How far a finger may wander and still hold. */
const SLACK = 8;

interface Hold {
  onStart: () => void;
  onHeld: () => void;
  /** The finger has moved on or has left. */
  onEnd: () => void;
}

/** Tells a finger that rests on a view from one that taps or scrolls. */
export function useHold(hold: Hold): TouchWatcher {
  const newest = useNewest(hold);
  const start = useRef<Point>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHeld = useRef(false);

  useEffect(() => () => clearTimeout(timer.current), []);

  const end = () => {
    clearTimeout(timer.current);
    start.current = null;
    newest.current.onEnd();
  };

  return {
    onDown: (point) => {
      clearTimeout(timer.current);
      start.current = point;
      isHeld.current = false;
      newest.current.onStart();
      timer.current = setTimeout(() => {
        isHeld.current = true;
        newest.current.onHeld();
      }, HOLD);
    },
    onMove: ({ x, y }) => {
      const from = start.current;
      if (from && Math.max(Math.abs(x - from.x), Math.abs(y - from.y)) > SLACK) end();
    },
    onUp: end,
    isTaken: () => isHeld.current,
  };
}
