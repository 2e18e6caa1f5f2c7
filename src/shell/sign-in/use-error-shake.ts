/*
 * Gives a horizontal offset that swings briefly when the error text changes to a non-empty one,
 * unless motion is off.
 */
import { useEffect } from 'react';
import { Animated, Easing } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** Shakes each time a new error appears. */
export function useErrorShake(error: string): { transform: { translateX: Animated.Value }[] } {
  const motion = useMotion();
  const offset = useAnimatedValue(0);
  useEffect(() => {
    if (!error || !motion) return;
    // Five steps of 60 ms take 300 ms in all. The swings shrink from 10 to 6, and the closing 0
    // brings the field back to its place.
    const steps = [10, -10, 6, -6, 0].map((toValue) =>
      Animated.timing(offset, {
        toValue,
        duration: 60,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: native,
      }),
    );
    Animated.sequence(steps).start();
  }, [error, motion, offset]);
  return { transform: [{ translateX: offset }] };
}
