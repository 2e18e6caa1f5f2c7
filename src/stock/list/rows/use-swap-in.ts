import { useLayoutEffect, useRef } from 'react';
import { type Animated, Easing } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** Goes from 0 to 1 whenever `identity` changes: other rows come in instead of jumping into place. */
export function useSwapIn(identity: string): Animated.Value {
  const motion = useMotion();
  const shown = useAnimatedValue(1);
  const last = useRef(identity);
  // Before the picture is drawn: the new rows must not flash up first.
  useLayoutEffect(() => {
    if (last.current === identity) return;
    last.current = identity;
    if (!motion) return;
    shown.setValue(0);
    const entrance = glide(shown, 1, 240, Easing.out(Easing.cubic));
    entrance.start();
    return () => {
      entrance.stop();
      shown.setValue(1);
    };
  }, [identity, motion, shown]);
  return shown;
}
