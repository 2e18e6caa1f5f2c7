import { type ReactNode, useEffect } from 'react';
import { Animated } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** An icon of the bottom bar that bounces when its entry becomes the lit one. */
export function TabIcon({ on, children }: { on: boolean; children: ReactNode }) {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  useEffect(() => {
    if (!on || !motion) return;
    scale.setValue(0.86);
    Animated.spring(scale, { toValue: 1, speed: 18, bounciness: 14, useNativeDriver: native }).start();
  }, [motion, on, scale]);
  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>;
}
