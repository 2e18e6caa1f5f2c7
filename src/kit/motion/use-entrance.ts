import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { glide } from './glide';
import { duration } from './timing';

/** Goes from 0 to 1 when a component first shows, and stands at 1 for one that does not move. */
export function useEntrance({ plays = true, delay = 0 } = {}) {
  const isStill = useReduceMotion() || !plays;
  const [entrance] = useState(() => new Animated.Value(isStill ? 1 : 0));
  const [wait] = useState(delay);
  useEffect(() => {
    if (isStill) {
      entrance.setValue(1);
      return;
    }
    const rise = Animated.sequence([Animated.delay(wait), glide(entrance, 1, duration.enter)]);
    rise.start();
    return () => rise.stop();
  }, [isStill, wait, entrance]);
  return entrance;
}
