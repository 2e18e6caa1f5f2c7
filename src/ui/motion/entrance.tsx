import { type ReactNode, useEffect } from 'react';
import { Animated, type EasingFunction, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '@/kit/motion/between';
import { ease, native } from '@/kit/motion/timing';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useStill } from './use-still';

interface EntranceProps {
  /** Milliseconds before it begins, such as a row's place times a step. */
  delay?: number;
  /** How far below its place it begins; 0 only fades, and less than 0 begins above. */
  distance?: number;
  /** Milliseconds from the first sight of it to its place. */
  time?: number;
  easing?: EasingFunction;
  /** Stands there from the start. */
  instant?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** Fades in and moves into place, once: another `key` plays it again. */
export function Entrance({
  delay = 0,
  distance = 10,
  time = 280,
  easing = ease.out,
  instant = false,
  style,
  testID,
  children,
}: EntranceProps) {
  const still = useStill() || instant;
  const shown = useAnimatedValue(still ? 1 : 0);

  useEffect(() => {
    if (still) return shown.setValue(1);
    const enter = Animated.timing(shown, {
      toValue: 1,
      delay,
      duration: time,
      easing,
      useNativeDriver: native,
    });
    enter.start();
    return () => enter.stop();
  }, [shown, still, delay, time, easing]);

  return (
    <Animated.View
      testID={testID}
      style={[style, { opacity: shown, transform: [{ translateY: between(shown, distance, 0) }] }]}
    >
      {children}
    </Animated.View>
  );
}
