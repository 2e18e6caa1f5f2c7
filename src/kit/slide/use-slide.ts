/*
 * Ties one lasting slide controller to a component: pan gestures go into it, phases come back
 * through `setPhase`, and its animated values are passed on for drawing.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { isSideways, usePan } from '@/kit/motion/use-pan';
import { createSlide, firstPhase, type SlideInputs } from './slide-control';

export function useSlide(inputs: SlideInputs) {
  const [phase, setPhase] = useState(() => firstPhase(inputs));
  const [slide] = useState(() => createSlide(inputs, setPhase));
  const panHandlers = usePan({
    takesTouch: slide.canSlide,
    takesMove: (gesture) => slide.canSlide() && isSideways(gesture),
    onGrant: slide.grant,
    onMove: ({ dx }) => slide.move(dx),
    onRelease: ({ dx, vx }) => slide.release(dx, vx),
    onCancel: slide.cancel,
  });
  // Has no dependency list on purpose of freshness: it runs after every commit, so the controller,
  // created from the first render's inputs, follows current props and callbacks.
  useLayoutEffect(() => slide.follow(inputs));
  useEffect(() => {
    slide.begin();
    return slide.end;
  }, [slide]);
  return { phase, values: slide.values, panHandlers, activate: slide.activate };
}
