import { Animated } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** Lay `scale` on what is pressed and `handlers` on what takes the press. */
export function usePress(depth = 0.96) {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  return {
    scale,
    handlers: {
      onPressIn: () => {
        if (motion) glide(scale, depth, shippingMotion.press).start();
      },
      onPressOut: () =>
        Animated.spring(scale, { toValue: 1, speed: 30, bounciness: 8, useNativeDriver: native }).start(),
    },
  };
}
