/*
 * Fades its content in while sliding it 24 to the right, each time the id changes and motion is
 * on. The first content stands still, because the value starts at 1 and the ref already holds its
 * id.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** Slides its content in when another order takes the first place. */
export function SwapNext({ id, children }: { id: string; children: ReactNode }) {
  const motion = useMotion();
  const entrance = useAnimatedValue(1);
  const shown = useRef(id);
  useEffect(() => {
    // The effect also runs when motion changes; the same id then ends it here.
    if (shown.current === id) return;
    // Recorded before the motion check, so a swap made with motion off is not played later when
    // motion comes back on.
    shown.current = id;
    if (!motion) return;
    entrance.setValue(0);
    Animated.timing(entrance, {
      toValue: 1,
      duration: 240,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: native,
    }).start();
  }, [entrance, id, motion]);
  const translateX = entrance.interpolate({ inputRange: [0, 1], outputRange: [-24, 0] });
  return (
    <Animated.View style={{ gap: 12, opacity: entrance, transform: [{ translateX }] }}>
      {children}
    </Animated.View>
  );
}
