import type { ReactNode } from 'react';
import { Animated, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

interface TapProps extends Omit<PressableProps, 'style' | 'children'> {
  /** How small it gets under the finger. */
  depth?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Sinks under the finger and springs back. */
export function Tap({ depth = 0.97, style, children, ...props }: TapProps) {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  const spring = (toValue: number, bounciness: number) => () => {
    if (motion) Animated.spring(scale, { toValue, speed: 40, bounciness, useNativeDriver: native }).start();
  };
  return (
    <Pressable
      role="button"
      // A finger that only scrolls past moves nothing.
      unstable_pressDelay={60}
      onPressIn={spring(depth, 0)}
      onPressOut={spring(1, 8)}
      {...props}
    >
      <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>
    </Pressable>
  );
}
