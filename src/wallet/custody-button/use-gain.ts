/*
 * Announces a rise of the custody, shows its label and makes the button jump, then marks the
 * record as finished so that the label goes. Two values drive the label: `entry` brings it in and
 * `exit` fades it out. An effect keyed on the record starts this, and its cleanup stops what is
 * still running.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { announce } from '@/platform/announcements';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import type { CustodyGain } from './custody-move';

/** How long a rise stands there when nothing may move. */
const STILL_MS = 2400;
/**
 * Entry, stay and exit together last `duration.brand`; a landed amount skips the entry and is over
 * sooner.
 */
const STAY_MS = duration.brand - duration.enter - duration.exit;

/** A rise shows once, while the button under it gives a little jump. */
export function useGain(gain: CustodyGain | null, amount: string, button: Animated.Value) {
  const motion = useMotion();
  // Keeps an id and not a flag, so the next record shows without a reset.
  const [finished, setFinished] = useState<number | null>(null);
  const entry = useAnimatedValue(0);
  const exit = useAnimatedValue(0);

  const play = useEffectEvent(({ id, landed }: CustodyGain) => {
    announce(`زادت عهدتك ${amount}`);
    exit.setValue(0);
    entry.setValue(motion && !landed ? 0 : 1);
    if (!motion) {
      const timer = setTimeout(() => setFinished(id), STILL_MS);
      return () => clearTimeout(timer);
    }
    const rise = Animated.parallel([
      Animated.sequence([
        glide(entry, 1, landed ? 0 : duration.enter),
        Animated.delay(STAY_MS),
        glide(exit, 1, duration.exit),
      ]),
      Animated.sequence([glide(button, 1.06, duration.press), glide(button, 1, duration.feedback)]),
    ]);
    // A stopped run reports `finished` as false, so an interrupted rise doesn't count as shown.
    rise.start((end) => end.finished && setFinished(id));
    return () => {
      rise.stop();
      button.setValue(1);
    };
  });
  useEffect(() => (gain ? play(gain) : undefined), [gain]);

  return {
    isShown: gain !== null && gain.id !== finished,
    style: {
      opacity: Animated.multiply(entry, between(exit, 1, 0)),
      transform: [{ translateY: between(entry, 10, 0) }, { scale: between(entry, 0.92, 1) }],
    },
  };
}
