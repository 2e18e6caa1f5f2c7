import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { ease } from '@/kit/motion/timing';
import { useReduceMotion } from '@/kit/theme/ui-context';

/** The place of a highlight among its options, in options: it glides after the chosen one. */
export function useHighlight(chosen: number) {
  const still = useReduceMotion();
  const [position] = useState(() => new Animated.Value(chosen));

  useEffect(() => {
    if (still) {
      position.setValue(chosen);
      return;
    }
    const move = glide(position, chosen, 220, ease.inOut);
    move.start();
    return () => move.stop();
  }, [chosen, still, position]);

  return position;
}

/**
 * An option is drawn twice, in its resting and its active colour. These opacities hand over from one to the
 * other exactly as the highlight passes beneath.
 */
export function handover(position: Animated.Value, index: number) {
  const inputRange = [index - 1, index, index + 1];
  return {
    active: position.interpolate({ inputRange, outputRange: [0, 1, 0], extrapolate: 'clamp' }),
    resting: position.interpolate({ inputRange, outputRange: [1, 0, 1], extrapolate: 'clamp' }),
  };
}

/** Shifts a highlight that rests at the right edge; `step` is the way from one option to the next. */
export const shiftLeft = (position: Animated.Value, step: number) => ({
  transform: [{ translateX: between(position, 0, -step) }],
});
