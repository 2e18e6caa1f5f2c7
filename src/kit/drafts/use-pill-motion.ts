import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { QUICK } from './quick';

interface Pill {
  /** The count last passed in. */
  count: number;
  /** The count that the pill reads: it leaves with its last one. */
  reads: number;
  shown: boolean;
  /** Drawn as one layer, so that its parts don't show through each other during a fade. */
  layered: boolean;
}

const follow = (pill: Pill, count: number): Pill => ({
  count,
  reads: count > 0 ? count : pill.reads,
  shown: pill.shown || count > 0,
  layered: pill.layered || count > 0 !== pill.count > 0,
});

const settle = (pill: Pill): Pill => ({ ...pill, shown: pill.count > 0, layered: false });

/** Brings the pill of changes in at the first change, bumps it at every further one and lets it sink away. */
export function usePillMotion(count: number) {
  const still = useReduceMotion();
  const [pill, setPill] = useState<Pill>({ count, reads: count, shown: count > 0, layered: count > 0 });
  if (pill.count !== count) setPill(follow(pill, count));

  const [values] = useState(() => ({
    opacity: new Animated.Value(0),
    lift: new Animated.Value(count > 0 ? 1 : 0),
    idle: new Animated.Value(count > 0 ? 0 : 1),
    bump: new Animated.Value(1),
  }));
  const previous = useRef<number | undefined>(undefined);

  useEffect(() => {
    const { opacity, lift, idle, bump } = values;
    const before = previous.current;
    previous.current = count;
    if (before === count) return;

    const fade = (to: number, ms: number) =>
      glide(opacity, to, still ? QUICK : ms).start(({ finished }) => {
        if (!finished) return;
        if (to === 0) lift.setValue(0);
        setPill(settle);
      });

    if (before === undefined) {
      if (count > 0) fade(1, QUICK);
    } else if (before === 0) {
      glide(idle, 0, QUICK).start();
      fade(1, 240);
      if (still) lift.setValue(1);
      else glide(lift, 1, 240).start();
    } else if (count === 0) {
      glide(idle, 1, QUICK).start();
      fade(0, 160);
      if (!still) glide(lift, 0, 160).start();
    } else if (!still) {
      Animated.sequence([glide(bump, 1.06, 60), glide(bump, 1, 90)]).start();
    }
  }, [count, still, values]);

  useEffect(
    () => () => {
      for (const value of Object.values(values)) value.stopAnimation();
    },
    [values],
  );

  return { pill, values };
}
