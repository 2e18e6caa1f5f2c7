import { useState } from 'react';
import { Animated } from 'react-native';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { glide } from './glide';
import { duration } from './timing';

/**
 * A soft sinking under the finger. Spread `touch` on the pressable and lay `style` on an animated view
 * inside it, so that the area that takes the press keeps its size.
 */
export function useSinking(depth: number, release = duration.press) {
  const still = useReduceMotion();
  const [scale] = useState(() => new Animated.Value(1));
  const sinkTo = (to: number, ms: number) => (still ? scale.setValue(1) : glide(scale, to, ms).start());

  return {
    style: { transform: [{ scale }] },
    touch: {
      onPressIn: () => sinkTo(depth, duration.press),
      onPressOut: () => sinkTo(1, release),
    },
  };
}
