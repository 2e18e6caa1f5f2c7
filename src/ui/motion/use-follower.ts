import { useEffect, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { ease, native } from '@/kit/motion/timing';
import { useMotion } from '@/ui/theme/use-motion';

interface Pace {
  duration: number;
  easing?: EasingFunction;
  delay?: number;
  /** Where it starts; at the first `target` unless given. */
  from?: number;
}

/**
 * An animated value that follows `target`, or null as long as that has never changed: most of what a long list
 * draws never moves, and does without.
 */
export function useFollower(
  target: number,
  { duration, easing = ease.out, delay = 0, from = target }: Pace,
): Animated.Value | null {
  const motion = useMotion();
  const [first] = useState(from);
  const [value, setValue] = useState<Animated.Value | null>(null);
  if (target !== first && !value) setValue(new Animated.Value(first));

  useEffect(() => {
    if (!value) return;
    if (!motion) return value.setValue(target);
    Animated.timing(value, { toValue: target, duration, easing, delay, useNativeDriver: native }).start();
  }, [value, target, motion, duration, easing, delay]);

  return value;
}
