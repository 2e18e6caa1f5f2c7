import { type ReactNode, useEffect } from 'react';
import { Animated, Easing } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** Fades a card whose money has just been paid out; it keeps its place until the list is new. */
export function Leaving({ on, children }: { on: boolean; children: ReactNode }) {
  const motion = useMotion();
  const gone = useAnimatedValue(0);
  useEffect(() => {
    if (!on || !motion) return gone.setValue(on ? 1 : 0);
    const leave = glide(gone, 1, 380, Easing.in(Easing.cubic));
    leave.start();
    return () => leave.stop();
  }, [on, motion, gone]);
  return (
    <Animated.View style={{ opacity: between(gone, 1, 0), transform: [{ scale: between(gone, 1, 0.9) }] }}>
      {children}
    </Animated.View>
  );
}
