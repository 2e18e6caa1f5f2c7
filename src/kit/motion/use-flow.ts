import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { glide } from './glide';
import { duration, ease } from './timing';

/** Goes from 0 to 1 again and again while something flows, and stands at 0 otherwise. */
export function useFlow(isFlowing: boolean) {
  const [flow] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isFlowing) return;
    const loop = Animated.loop(glide(flow, 1, duration.brand, ease.inOut));
    loop.start();
    return () => {
      loop.stop();
      flow.setValue(0);
    };
  }, [isFlowing, flow]);
  return flow;
}
