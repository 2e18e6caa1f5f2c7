/*
 * Keeps the browser from scrolling while a finger pulls the list, by cancelling touch movements
 * that isPull accepts and the caller allows.
 */
import { useEffect, useEffectEvent } from 'react';
import { isPull } from './pull-rules';
import type { useFingerPull as native } from './use-finger-pull';

/** A browser scrolls by itself and ends the gesture, unless it is stopped at the first movement. */
export const useFingerPull: typeof native = (container, canPull) => {
  // The listeners stay attached across renders yet ask the latest canPull.
  const mayPull = useEffectEvent(canPull);

  useEffect(() => {
    const element: unknown = container.current;
    if (!(element instanceof HTMLElement)) return;
    let start = { x: 0, y: 0 };
    const begin = ({ touches: [touch] }: TouchEvent) => {
      if (touch) start = { x: touch.clientX, y: touch.clientY };
    };
    const move = (event: TouchEvent) => {
      const [touch] = event.touches;
      // Once the browser has begun to scroll, its touch movements can no longer be cancelled.
      if (touch && event.cancelable && mayPull() && isPull(touch.clientX - start.x, touch.clientY - start.y))
        event.preventDefault();
    };
    element.addEventListener('touchstart', begin, { passive: true });
    // In a passive listener preventDefault would have no effect.
    element.addEventListener('touchmove', move, { passive: false });
    return () => {
      element.removeEventListener('touchstart', begin);
      element.removeEventListener('touchmove', move);
    };
  }, [container]);
};
