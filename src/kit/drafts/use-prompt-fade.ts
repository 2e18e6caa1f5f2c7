import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { QUICK } from './quick';

const RISES = 12;

/** Fades a question in while it is asked, and out again afterwards; `shown` lasts until it is gone. */
export function usePromptFade(asking: boolean) {
  const still = useReduceMotion();
  const [shown, setShown] = useState(asking);
  if (asking && !shown) setShown(true);
  const [opacity] = useState(() => new Animated.Value(0));
  const [risen] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (still) risen.setValue(1);
    const ask = () =>
      still ? glide(opacity, 1, QUICK) : Animated.parallel([glide(opacity, 1, 220), glide(risen, 1, 220)]);
    const fade = asking ? ask() : glide(opacity, 0, QUICK);
    fade.start(({ finished }) => {
      if (!finished || asking) return;
      risen.setValue(0);
      setShown(false);
    });
    return () => fade.stop();
  }, [asking, still, opacity, risen]);

  return {
    shown,
    style: {
      opacity,
      transform: [{ translateY: between(risen, RISES, 0) }],
    },
  };
}
