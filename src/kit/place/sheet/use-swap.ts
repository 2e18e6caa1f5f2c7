import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { useReduceMotion } from '@/kit/theme/ui-context';
import type { PaneMove } from './panes';

/** To the right, as one reads: what lies ahead comes from the left. */
const ways: Record<PaneMove, number> = { fade: 0, forward: -48, back: 48 };

/** One pane takes the place of another, at each new number of `swaps`. */
export function useSwap(swaps: number, move: PaneMove, onEnd: () => void) {
  const still = useReduceMotion();
  const [swap] = useState(() => new Animated.Value(1));
  const end = useEffectEvent(onEnd);
  // Before the new pane is drawn: it would show for a moment, and then fade in.
  useLayoutEffect(() => {
    if (swaps === 0) return;
    swap.setValue(0);
    const change = glide(swap, 1, still ? 150 : 260);
    change.start(({ finished }) => {
      if (finished) end();
    });
    return () => change.stop();
  }, [swaps, still, swap]);

  const way = still ? 0 : ways[move];
  return {
    coming: {
      opacity: swap,
      transform: [
        { translateX: between(swap, way, 0) },
        { translateY: between(swap, move === 'fade' && !still ? 8 : 0, 0) },
      ],
    },
    leaving: { opacity: between(swap, 1, 0), transform: [{ translateX: between(swap, 0, -way) }] },
  };
}
