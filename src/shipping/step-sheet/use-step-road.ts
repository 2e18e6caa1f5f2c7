import { useLayoutEffect, useRef, useState } from 'react';
import type { ShippingOp } from '@/domain/shipping/steps';
import { glide } from '@/kit/motion/glide';
import { ease } from '@/kit/motion/timing';
import { useStill } from '@/ui/motion/use-still';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import type { ShippingSheetStep } from './step-phase';

interface Place {
  step: ShippingSheetStep;
  op: ShippingOp | null;
  /** Where the content comes from. */
  kind: 'expand' | 'forward' | 'back';
  /** How many moves have ended. */
  arrivals: number;
}

const depth: Record<ShippingSheetStep, number> = { choose: 0, form: 1, update: 1, confirm: 2 };

const needsOp = (step: ShippingSheetStep): boolean => step === 'form' || step === 'confirm';

const LEAVING_MS = 120;

/** Where the captain is in the sheet, and the moves between its steps. */
export function useStepRoad() {
  const still = useStill();
  const opacity = useAnimatedValue(1);
  const isMoving = useRef(false);
  const [place, setPlace] = useState<Place>({
    step: 'choose',
    op: null,
    kind: 'expand',
    arrivals: 0,
  });

  // What faded out must not be seen again: only what has taken its place.
  // biome-ignore lint/correctness/useExhaustiveDependencies: every arrival counts, also one at the same step
  useLayoutEffect(() => opacity.setValue(1), [opacity, place.arrivals]);

  const arriveAt = (step: ShippingSheetStep) =>
    setPlace((now) => {
      const arrivals = now.arrivals + 1;
      // The chosen step may have gone while the old content was fading out.
      if (needsOp(step) && !now.op) return { ...now, arrivals };
      return { ...now, arrivals, step, kind: depth[step] >= depth[now.step] ? 'forward' : 'back' };
    });

  const go = (step: ShippingSheetStep) => {
    if (isMoving.current || step === place.step) return;
    if (still) return arriveAt(step);
    isMoving.current = true;
    glide(opacity, 0, LEAVING_MS, ease.in).start(({ finished }) => {
      isMoving.current = false;
      if (finished) arriveAt(step);
      else opacity.setValue(1);
    });
  };

  /** The chosen step may no longer be recorded. An amended notice belongs to no step and stays. */
  const forgetOp = () =>
    setPlace({
      op: null,
      step: place.step === 'update' ? 'update' : 'choose',
      kind: 'back',
      arrivals: place.arrivals + 1,
    });

  const takeOp = (op: ShippingOp) => setPlace({ ...place, op });

  return { ...place, opacity, go, takeOp, forgetOp };
}
