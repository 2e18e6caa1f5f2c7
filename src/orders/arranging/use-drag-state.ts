import { useLayoutEffect } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

/** What the rows of a panel share while one of them is dragged, all of it on the UI thread. */
export interface DragState {
  /** The slot of the dragged row, and the one into which it would drop; -1 while none is. */
  active: SharedValue<number>;
  hover: SharedValue<number>;
  /** Rows take their places without moving there. */
  instant: SharedValue<boolean>;
  /** A drop has not been taken over yet: no other drag may begin. */
  settling: SharedValue<boolean>;
  /** The rows as they stand. Another sequence ends the drag. */
  sequence: string;
}

/** The drag ends when the rows come back in their new order. */
export function useDragState(sequence: string): DragState {
  const active = useSharedValue(-1);
  const hover = useSharedValue(-1);
  const instant = useSharedValue(true);
  const settling = useSharedValue(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another order of the rows is what ends the drag
  useLayoutEffect(() => {
    instant.set(true);
    active.set(-1);
    hover.set(-1);
    settling.set(false);
    const frame = requestAnimationFrame(() => instant.set(false));
    return () => cancelAnimationFrame(frame);
  }, [sequence, active, hover, instant, settling]);
  return { active, hover, instant, settling, sequence };
}
