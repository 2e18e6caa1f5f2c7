/*
 * Wraps content in a button that shrinks while pressed and grows back on release. The outer
 * `Pressable` takes the touch and the inner view is scaled, so the area that can be touched keeps
 * its size.
 */
import type { ReactNode } from 'react';
import {
  Animated,
  Easing,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/**
 * Other props are spread last and win: an `onPressIn` or `onPressOut` from outside replaces the
 * scaling on that side.
 */
interface PressProps extends Omit<PressableProps, 'style' | 'children'> {
  /** How small it gets under the finger. */
  depth?: number;
  /**
   * Goes to the inner view, where the scale overrides a `transform` given here.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A card that gives way under the finger. */
export function Press({ depth = 0.97, style, children, ...props }: PressProps) {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  // Called while rendering, it only returns the handler that will start the animation.
  const shrink = (toValue: number, duration: number) => () => {
    if (!motion) return;
    const easing = Easing.out(Easing.quad);
    Animated.timing(scale, { toValue, duration, easing, useNativeDriver: native }).start();
  };
  return (
    <Pressable
      role="button"
      // A finger that only scrolls past moves nothing.
      unstable_pressDelay={60}
      onPressIn={shrink(depth, 90)}
      onPressOut={shrink(1, 140)}
      {...props}
    >
      <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>
    </Pressable>
  );
}
