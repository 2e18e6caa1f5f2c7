import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { QUICK } from './quick';

const RISES = 12;

interface Panel {
  /** Nothing is left to ask about. */
  isLeaving: boolean;
  isPresent: boolean;
}

/**
 * Fades a question in while it is asked, and out again when the captain goes on editing; otherwise it leaves with
 * its panel. `shown` lasts until it is gone.
 */
export function usePromptFade(asking: boolean, { isLeaving, isPresent }: Panel) {
  const still = useReduceMotion();
  const [shown, setShown] = useState(asking);
  if (shown !== asking && (asking || !isPresent)) setShown(asking);
  const [opacity] = useState(() => new Animated.Value(0));
  const [risen] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isPresent) return;
    opacity.setValue(0);
    risen.setValue(0);
  }, [isPresent, opacity, risen]);

  useEffect(() => {
    if (!asking && isLeaving) return;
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
  }, [asking, isLeaving, still, opacity, risen]);

  return {
    shown,
    style: {
      opacity,
      transform: [{ translateY: between(risen, RISES, 0) }],
    },
  };
}
