/*
 * Drives one value between 0 and 1 for as long as motion is on, and maps it to a sideways shift.
 */
import { useEffect } from 'react';
import { Animated, Easing } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** A slow sideways sway without end. */
export function useSway(): { transform: { translateX: Animated.AnimatedInterpolation<number> }[] } {
  const motion = useMotion();
  const sway = useAnimatedValue(0);
  useEffect(() => {
    if (!motion) return;
    // Not counted as an interaction, because an endless one would hold back work that waits for
    // interactions to finish.
    const lean = (toValue: number) =>
      Animated.timing(sway, {
        toValue,
        duration: 1600,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: native,
        isInteraction: false,
      });
    // One round takes 3.2 seconds: from -6 through 0 at the halfway value 0.5 to 6, and back.
    const loop = Animated.loop(Animated.sequence([lean(1), lean(0)]));
    loop.start();
    return () => {
      loop.stop();
      sway.setValue(0);
    };
  }, [motion, sway]);
  return { transform: [{ translateX: sway.interpolate({ inputRange: [0, 1], outputRange: [-6, 6] }) }] };
}
