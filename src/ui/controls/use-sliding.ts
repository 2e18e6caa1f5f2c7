/*
 * Gives an animated number that follows `place`, by a spring or, without motion, in one jump.
 */
import { useEffect } from 'react';
import { Animated } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** Where the mark of the chosen part stands; it springs to its next place. */
export function useSliding(place: number, stiffness = 230): Animated.Value {
  const motion = useMotion();
  const position = useAnimatedValue(place);
  useEffect(() => {
    if (!motion) {
      position.setValue(place);
      return;
    }
    const move = Animated.spring(position, {
      toValue: place,
      damping: 24,
      stiffness,
      useNativeDriver: native,
    });
    move.start();
    // Runs before the next effect and on unmount, so two springs never pull at the same number.
    return () => move.stop();
  }, [motion, place, position, stiffness]);
  return position;
}
