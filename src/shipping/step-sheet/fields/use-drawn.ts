import { useEffect } from 'react';
import type { Animated } from 'react-native';
import { redraw } from '@/kit/motion/glide';
import { useStill } from '@/ui/motion/use-still';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';

const DRAWING_MS = 220;

/** From 0 to 1 and back as something is ticked and unticked; for strokes and frames. */
export function useDrawn(on: boolean): Animated.Value {
  const still = useStill();
  const drawn = useAnimatedValue(on ? 1 : 0);
  useEffect(() => {
    if (still) return drawn.setValue(on ? 1 : 0);
    const drawing = redraw(drawn, on ? 1 : 0, DRAWING_MS);
    drawing.start();
    return () => drawing.stop();
  }, [drawn, on, still]);
  return drawn;
}
