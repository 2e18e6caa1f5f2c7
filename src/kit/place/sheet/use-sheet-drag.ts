import { useState } from 'react';
import { Animated } from 'react-native';
import { native } from '@/kit/motion/timing';
import { usePan } from '@/kit/motion/use-pan';

const SLOP = 6;

/** How far, or how fast in points a millisecond, a sheet is pulled down before it closes. */
const FAR = 110;
const FAST = 0.9;

/** Pulls a sheet down by its top; it follows upward with a fifth of the finger's way. */
export function useSheetDrag(close: () => void) {
  const [offset] = useState(() => new Animated.Value(0));
  const springBack = () =>
    Animated.spring(offset, { toValue: 0, speed: 18, bounciness: 4, useNativeDriver: native }).start();
  const panHandlers = usePan({
    takesMove: ({ dx, dy }) => Math.abs(dy) > SLOP && Math.abs(dy) > Math.abs(dx),
    onMove: ({ dy }) => offset.setValue(dy > 0 ? dy : dy / 5),
    onRelease: ({ dy, vy }) => {
      if (dy > FAR || vy > FAST) close();
      else springBack();
    },
    onCancel: springBack,
  });
  return { offset, panHandlers };
}
