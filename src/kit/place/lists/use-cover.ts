/*
 * Starts one animated value towards 1 on mount and returns it, for the caller to derive opacity
 * and scale from; unmounting stops the run.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { useReduceMotion } from '@/kit/theme/ui-context';

/** Goes from 0 to 1 as a card is picked. */
export function useCover() {
  const still = useReduceMotion();
  const [cover] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const rise = glide(cover, 1, still ? 150 : 200);
    rise.start();
    return () => rise.stop();
  }, [still, cover]);
  return cover;
}
