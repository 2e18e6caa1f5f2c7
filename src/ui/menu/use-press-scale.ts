/*
 * Scales content in three steps: it shrinks while the finger waits, springs up when the hold
 * succeeds and returns to full size at the end. They share one animated value, and starting an
 * animation on it stops the one before.
 */
import { useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { native } from '@/ui/theme/native';
import { useMotion } from '@/ui/theme/use-motion';
import { HOLD } from './hold';

/** How the content answers the finger. Its value is made at the first touch: long lists draw this in every row. */
export function usePressScale() {
  const motion = useMotion();
  const value = useRef<Animated.Value>(null);
  const [scale, setScale] = useState<Animated.Value>();

  // The ref gives the value at once to the animation about to start; the state draws the view
  // again so that its style picks the value up.
  const touched = () => {
    if (!value.current) {
      value.current = new Animated.Value(1);
      setScale(value.current);
    }
    return value.current;
  };

  return {
    style: scale && { transform: [{ scale }] },
    // Takes exactly as long as the hold, so the content is smallest when the menu opens.
    shrink: () => {
      if (motion) glide(touched(), 0.97, HOLD, Easing.out(Easing.quad)).start();
    },
    restore: () => {
      if (value.current) glide(value.current, 1, 120).start();
    },
    // May come without a touch before it, as from a screen reader's action, and then makes the
    // value itself.
    pop: () => {
      if (!motion) return value.current?.setValue(1);
      const content = touched();
      Animated.sequence([
        Animated.spring(content, { toValue: 1.05, speed: 22, bounciness: 6, useNativeDriver: native }),
        glide(content, 1, 160),
      ]).start();
    },
  };
}
