/*
 * Turns pointer events into a hold. A press notes where it began and starts a timer; the timer
 * reports the hold unless a release, a cancel or too long a way clears it first. Callbacks are
 * read through `newest` when they are due, so a render during the hold doesn't leave the timer
 * with old ones.
 */
import { useEffect, useRef } from 'react';
import { useNewest } from '@/kit/drafts/use-newest';
import { HOLD, type Hold, SLACK } from './hold';

interface Point {
  x: number;
  y: number;
}

interface Pointer {
  nativeEvent: { clientX: number; clientY: number };
  stopPropagation: () => void;
}

const pointOf = ({ nativeEvent: { clientX, clientY } }: Pointer): Point => ({ x: clientX, y: clientY });

/** What the phone's gesture does, for a browser. */
export function useHold(hold: Hold) {
  const newest = useNewest(hold);
  const start = useRef<Point>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // A view that goes away while pressed must not report a hold afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Can run twice for one touch, once for moving on and again for the release, so `onEnd` has to
  // bear being repeated.
  const end = () => {
    clearTimeout(timer.current);
    start.current = null;
    newest.current.onEnd?.();
  };

  return {
    onPointerDown: (event: Pointer) => {
      // The hold around this one stays out of it.
      event.stopPropagation();
      clearTimeout(timer.current);
      start.current = pointOf(event);
      newest.current.onStart?.();
      timer.current = setTimeout(() => newest.current.onHeld(), HOLD);
    },
    onPointerMove: (event: Pointer) => {
      const from = start.current;
      const to = pointOf(event);
      // The longer of the two ways counts: 6 across and 8 down still holds, 9 in one direction
      // doesn't. Without a start, as when a mouse merely passes over, nothing happens.
      if (from && Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y)) > SLACK) end();
    },
    onPointerUp: end,
    onPointerCancel: end,
  };
}
