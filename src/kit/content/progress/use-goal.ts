import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { glide, redraw } from '@/kit/motion/glide';
import { useReduceMotion } from '@/kit/theme/ui-context';

/** Milliseconds: the bar's way to a new value, and a ring that lights up. */
export const goalBarTiming = { bar: 360, mark: 180 };

const DIM_MS = 120;

const lightAt = (mark: number, confirmed: number) => (confirmed >= mark ? 1 : 0);

/** How long a ring waits until the growing bar has come to it. */
export const litAfter = (mark: number, from: number, to: number) =>
  to > from && mark > from ? (((mark - from) / (to - from)) * goalBarTiming.bar) / 2 : 0;

/** The moving parts of a goal bar; the rings are those of its first drawing. */
export function useGoal(confirmed: number, rest: number, firstMarks: readonly number[]) {
  const still = useReduceMotion();
  const [fill] = useState(() => new Animated.Value(confirmed));
  const [remainder] = useState(() => new Animated.Value(rest));
  const [rings] = useState(() =>
    firstMarks.map((mark) => ({ mark, light: new Animated.Value(lightAt(mark, confirmed)) })),
  );
  const before = useRef(confirmed);

  useEffect(() => {
    const last = before.current;
    before.current = confirmed;
    if (still) {
      fill.setValue(confirmed);
      remainder.setValue(rest);
      for (const { mark, light } of rings) light.setValue(lightAt(mark, confirmed));
      return;
    }
    const change = Animated.parallel([
      redraw(fill, confirmed, goalBarTiming.bar),
      redraw(remainder, rest, goalBarTiming.bar),
      ...rings.map(({ mark, light }) =>
        confirmed >= mark
          ? Animated.sequence([
              Animated.delay(litAfter(mark, last, confirmed)),
              glide(light, 1, goalBarTiming.mark),
            ])
          : glide(light, 0, DIM_MS),
      ),
    ]);
    change.start();
    return () => change.stop();
  }, [confirmed, rest, still, fill, remainder, rings]);

  return { fill, remainder, rings };
}
