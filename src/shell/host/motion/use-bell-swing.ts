/*
 * Gives a shared value that makes six dying strokes when the unread count grows, 6 × 126 = 756 ms
 * in all, and ends at rest.
 */
import { useEffect, useRef } from 'react';
import { useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { foreground } from '@/platform/foreground';

const swing = [1, -0.8, 0.55, -0.3, 0.1, 0];
const STROKE = 126;

/** Swings between -1 and 1 when a notice arrives that the captain is not reading already. */
export function useBellSwing(unread: number, isReading: boolean, motion: boolean) {
  const angle = useSharedValue(0);
  // Starts at zero, so notices that are already unread at the first drawing count as new.
  const seen = useRef(0);

  useEffect(() => {
    const isNew = unread > seen.current;
    // Noted before the checks below, so a notice that came while the captain was reading or away
    // does not swing later.
    seen.current = unread;
    angle.set(0);
    if (!isNew || !motion || isReading || foreground.state() !== 'active') return;
    angle.set(withSequence(...swing.map((to) => withTiming(to, { duration: STROKE }))));
  }, [angle, unread, isReading, motion]);

  return angle;
}
