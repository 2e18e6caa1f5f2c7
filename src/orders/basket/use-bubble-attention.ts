/*
 * Animates the bubble from two facts: whether everything is packed and how large the total is.
 * While products wait, the goods rise and timers shake the bubble; once all is packed, the goods
 * sink, a haptic plays and the bubble hops. The effect runs again when the packed state, the
 * motion setting or the growth count changes, and its cleanup ends the old timers first. Without
 * motion the goods go straight to their end value and nothing shakes or hops.
 */
import { useEffect, useRef, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  type SharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useMotion } from '@/ui/theme/use-motion';

const FIRST_MS = 600;
const AGAIN_MS = 7000;
const SHAKES = 3;

interface Attention {
  tilt: SharedValue<number>;
  hop: SharedValue<number>;
  items: SharedValue<number>;
  held: SharedValue<boolean>;
}

const ease = Easing.out(Easing.quad);

/**
 * Tilts to -11, sweeps four times between the sides (11, -11, 11, -11) and returns to 0: 70 + 480
 * + 80 = 630 ms.
 */
const shake = () =>
  withSequence(
    withTiming(-11, { duration: 70, easing: ease }),
    withRepeat(withTiming(11, { duration: 120, easing: ease }), 4, true),
    withTiming(0, { duration: 80, easing: ease }),
  );

/** Shakes now and then while products wait, and hops when the last one is packed. */
export function useBubbleAttention(isDone: boolean, total: number, { tilt, hop, items, held }: Attention) {
  const motion = useMotion();
  const play = useHaptic();
  // Starts with the first value, so a basket that is already packed on mount does not celebrate.
  const wasDone = useRef(isDone);
  /** Counts the growths of the basket: new products ask for attention anew. */
  const [growth, setGrowth] = useState({ total, count: 0 });
  // Setting state during render makes React render again at once, and then the totals match, so it
  // does not loop. A total from 5 to 7 raises the count; from 7 to 6 it is only remembered.
  if (total !== growth.total) setGrowth({ total, count: growth.count + Number(total > growth.total) });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a growing basket starts it again
  useEffect(() => {
    if (isDone) {
      items.set(motion ? withTiming(0, { duration: 260, easing: Easing.in(Easing.quad) }) : 0);
      if (wasDone.current) return;
      wasDone.current = true;
      play('success');
      if (!motion) return;
      const up = withTiming(-14, { duration: 180, easing: ease });
      hop.set(withSequence(up, withSpring(0, { duration: 500, dampingRatio: 0.45 })));
      return;
    }
    wasDone.current = false;
    items.set(motion ? withSpring(1, { duration: 450, dampingRatio: 0.6 }) : 1);
    if (!motion) return;
    let left = SHAKES;
    const tryShake = () => {
      // A shake that falls due while the bubble is held is skipped without being counted, so a
      // later tick can still use it.
      if (left === 0 || held.get()) return;
      left -= 1;
      tilt.set(shake());
    };
    const first = setTimeout(tryShake, FIRST_MS);
    const again = setInterval(tryShake, AGAIN_MS);
    return () => {
      clearTimeout(first);
      clearInterval(again);
      cancelAnimation(tilt);
      tilt.set(0);
    };
  }, [isDone, motion, growth.count]);
}
