/*
 * One effect owns a looping animation of a single value, up to 1 and back to 0, and ties it to the
 * caller's flag and to the foreground state. A change of state begins the cycle anew from 0.
 */
import { useEffect } from 'react';
import { Animated, Easing } from 'react-native';
import { foreground } from '@/platform/foreground';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';

/** A slow swell that repeats while the application is in the foreground. */
export function usePulse(isActive: boolean): Animated.Value {
  const pulse = useAnimatedValue(0);
  useEffect(() => {
    if (!isActive) return;
    const step = (toValue: number, duration: number) =>
      Animated.timing(pulse, {
        toValue,
        duration,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: native,
        isInteraction: false,
      });
    // One round lasts 850 + 1050 + 1600 = 3500 ms, the last 1600 of them at rest on 0.
    const cycle = Animated.loop(Animated.sequence([step(1, 850), step(0, 1050), Animated.delay(1600)]));
    const follow = (state: string) => {
      cycle.stop();
      cycle.reset();
      pulse.setValue(0);
      if (state === 'active') cycle.start();
    };
    follow(foreground.state());
    const stopFollowing = foreground.onChange(follow);
    return () => {
      stopFollowing();
      cycle.stop();
      pulse.setValue(0);
    };
  }, [isActive, pulse]);
  return pulse;
}
