import { useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { ShippingStage } from '@/domain/records/shipping';
import { isReturnPath, journeyPoint } from '@/domain/shipping/stages';
import { glide, redraw } from '@/kit/motion/glide';
import { ease } from '@/kit/motion/timing';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { useStill } from '@/ui/motion/use-still';
import { curveProgress } from './journey-rules';

/** The parcel never reached the points that its way back passes over. */
const reached = (stage: ShippingStage): number =>
  isReturnPath(stage) ? Math.min(journeyPoint(stage), 2) : journeyPoint(stage);

const createValues = () => ({
  /** In points. */
  fill: new Animated.Value(0),
  curve: new Animated.Value(0),
  /** The size of the point where the parcel is. */
  pop: new Animated.Value(1),
  /** The check marks of the points that can be passed. */
  marks: [0, 1, 2, 3].map(() => new Animated.Value(0)),
});

export type JourneyMotion = ReturnType<typeof createValues>;

/** Moves the bar from the stage it showed last to the present one. */
export function useJourneyMotion(stage: ShippingStage, animate: boolean): JourneyMotion {
  const still = useStill();
  const [values] = useState(createValues);
  const shown = useRef(animate ? null : stage);

  useLayoutEffect(() => {
    const { fill, curve, pop, marks } = values;
    const before = shown.current;
    shown.current = stage;
    if (still || before === stage) {
      fill.setValue(reached(stage));
      curve.setValue(curveProgress(stage));
      pop.setValue(1);
      for (const mark of marks) mark.setValue(1);
      return;
    }

    const { journey } = shippingMotion;
    const known = before ? journeyPoint(before) : 0;
    marks.forEach((mark, point) => {
      mark.setValue(point < known ? 1 : 0);
    });
    pop.setValue(0.85);
    const moving = Animated.parallel([
      redraw(fill, reached(stage), journey, ease.inOut),
      redraw(curve, curveProgress(stage), journey, ease.inOut),
      ...marks.slice(known).map((mark) => redraw(mark, 1, journey)),
      Animated.sequence([Animated.delay(0.6 * journey), glide(pop, 1, shippingMotion.stage.in, ease.pop)]),
    ]);
    moving.start();
    return () => moving.stop();
  }, [values, stage, still]);

  return values;
}
