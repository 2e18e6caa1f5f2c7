import { useEffect } from 'react';
import { useSharedValue, withSpring } from 'react-native-reanimated';

const spring = { damping: 24, stiffness: 230, mass: 1 };

/** The left edge of the lit tab in a bar of equal slots. */
export function useTabIndicator(barWidth: number, slots: number, slot: number, motion: boolean) {
  const offset = useSharedValue(0);
  const target = slots > 0 ? (barWidth / slots) * slot : 0;

  useEffect(() => {
    offset.set(motion ? withSpring(target, spring) : target);
  }, [offset, target, motion]);

  return offset;
}
