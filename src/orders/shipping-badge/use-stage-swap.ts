/*
 * Delays a change of stage so that it can be animated. A new `stage` makes the effect fade out the
 * one in `shown`; when that finishes, `shown` catches up, and the same effect runs again to bring
 * the new one in. With motion off, `shown` follows during render.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { ShippingStage } from '@/domain/records/shipping';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { ease } from '@/kit/motion/timing';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { useMotion } from '@/ui/theme/use-motion';

const { out, in: enter } = shippingMotion.stage;

const makeSwap = () => ({
  opacity: new Animated.Value(1),
  rise: new Animated.Value(0),
  scale: new Animated.Value(1),
});

/**
 * The stage on show follows the real one: the old one leaves before the new one comes in. That of another parcel, which
 * `of` tells apart, is there at once.
 */
export function useStageSwap(stage: ShippingStage, of?: number) {
  const motion = useMotion();
  const [held, setHeld] = useState(of);
  const [shown, setShown] = useState(stage);
  const [swap, setSwap] = useState<ReturnType<typeof makeSwap> | null>(null);
  // State is set during render here, so the former parcel's stage is never painted under the new
  // one.
  if (held !== of) {
    setHeld(of);
    setShown(stage);
    setSwap(null);
  } else {
    if (shown !== stage && !motion) setShown(stage);
    // The animated values are made on the first real change, so a badge that never changes has a
    // null style.
    if (shown !== stage && motion && !swap) setSwap(makeSwap());
  }

  useEffect(() => {
    if (!swap) return;
    const { opacity, rise, scale } = swap;
    if (shown !== stage) {
      const leaving = Animated.parallel([glide(opacity, 0, out, ease.in), glide(rise, 1, out, ease.in)]);
      // A stopped animation reports finished as false, so an interrupted exit does not move
      // `shown` on.
      leaving.start(({ finished }) => finished && setShown(stage));
      return () => leaving.stop();
    }
    rise.setValue(0);
    if (!motion) {
      opacity.setValue(1);
      scale.setValue(1);
      return;
    }
    // Opacity is not reset, so a stage that returns in the middle of its exit brightens from where
    // it stood.
    scale.setValue(0.9);
    Animated.parallel([glide(opacity, 1, enter), glide(scale, 1, enter, ease.pop)]).start();
  }, [swap, shown, stage, motion]);

  const style = swap && {
    opacity: swap.opacity,
    transform: [{ translateY: between(swap.rise, 0, -6) }, { scale: swap.scale }],
  };
  return { shown, style, leaving: shown !== stage };
}
