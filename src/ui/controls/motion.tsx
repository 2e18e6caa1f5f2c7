import { type ReactNode, useLayoutEffect } from 'react';
import { Animated, Easing } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

interface MotionProps {
  children: ReactNode;
  /** The entrance plays again whenever this changes. */
  identity: string;
  fill?: boolean;
  /** Where the content comes from: below, or the side that the captain moves towards. */
  kind?: 'fade' | 'forward' | 'back';
}

const starts = {
  fade: { axis: 'translateY', from: 12 },
  forward: { axis: 'translateX', from: -28 },
  back: { axis: 'translateX', from: 28 },
} as const;

export function Motion({ children, identity, fill = true, kind = 'fade' }: MotionProps) {
  const motion = useMotion();
  const entrance = useAnimatedValue(motion ? 0 : 1);
  // Before the picture is drawn: new content must not flash up in its place.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new identity is what starts it again
  useLayoutEffect(() => {
    entrance.setValue(motion ? 0 : 1);
    const enter = Animated.timing(entrance, {
      toValue: 1,
      duration: 280,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: native,
    });
    enter.start();
    return () => enter.stop();
  }, [entrance, identity, motion]);

  const { axis, from } = starts[kind];
  const distance = entrance.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  const transform = axis === 'translateX' ? [{ translateX: distance }] : [{ translateY: distance }];
  return (
    <Animated.View style={[fill && { flex: 1 }, { opacity: entrance, transform }]}>{children}</Animated.View>
  );
}
