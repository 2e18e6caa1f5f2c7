import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration as durations, ease } from '@/kit/motion/timing';
import { useReduceMotion } from '@/kit/theme/ui-context';

/** Where the content comes from; every kind also fades it in. */
const movements = {
  fade: () => [],
  forward: (entrance: Animated.Value) => [{ translateX: between(entrance, -28, 0) }],
  back: (entrance: Animated.Value) => [{ translateX: between(entrance, 28, 0) }],
  expand: (entrance: Animated.Value) => [{ scale: between(entrance, 0.94, 1) }],
  rise: (entrance: Animated.Value) => [{ translateY: between(entrance, 32, 0) }],
  pop: (entrance: Animated.Value) => [{ scale: between(entrance, 0.8, 1) }],
};

interface Props {
  kind?: keyof typeof movements;
  /** The entrance plays again whenever it changes. */
  transitionKey?: unknown;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Takes all the free space of its parent. */
  fill?: boolean;
  duration?: number;
}

export function ScreenTransition({
  kind = 'fade',
  transitionKey,
  children,
  style,
  fill = true,
  duration,
}: Props) {
  const ms = duration ?? (kind === 'pop' ? durations.enter : durations.screen);
  const still = useReduceMotion();
  const [entrance] = useState(() => new Animated.Value(still ? 1 : 0));

  // Before the picture is drawn: new content must not flash up complete.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key plays the entrance again
  useLayoutEffect(() => {
    entrance.setValue(still ? 1 : 0);
    if (still) return;
    const entering = glide(entrance, 1, ms, kind === 'pop' ? ease.pop : ease.out);
    entering.start();
    return () => entering.stop();
  }, [entrance, still, kind, ms, transitionKey]);

  const movement = movements[kind] ?? movements.fade;
  return (
    <Animated.View style={[fill && { flex: 1 }, { opacity: entrance, transform: movement(entrance) }, style]}>
      {children}
    </Animated.View>
  );
}
