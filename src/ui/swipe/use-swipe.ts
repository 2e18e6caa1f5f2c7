import { useEffect, useRef, useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useNewest } from '@/kit/drafts/use-newest';
import { haptic } from '@/platform/haptics';
import { COMMIT_LINE } from './swipe-rules';
import { useThumb } from './use-thumb';

/** So long after the start of a drag a tap still belongs to it. */
const DRAG_TAIL = 800;
const HINT_STAYS = 2600;

interface Swipe {
  /** How far the thumb can go; 0 until the track has been measured. */
  travel: number;
  pending: boolean;
  disabled: boolean;
  haptics: boolean;
  onConfirm: () => void;
}

export function useSwipe({ travel, pending, disabled, haptics, onConfirm }: Swipe) {
  const off = pending || disabled;
  const [isDone, setDone] = useState(false);
  const [wasPending, setWasPending] = useState(false);
  const [hint, setHint] = useState(0);
  const dragStart = useRef(0);

  // Work that the track did not start fills it too, and only the end of work empties it.
  if (pending !== wasPending) {
    setWasPending(pending);
    if (!pending) setDone(false);
  }
  if (pending && travel > 0 && !isDone) setDone(true);

  const thumb = useThumb(travel, isDone, off);
  const newest = useNewest({ off, onConfirm });
  // Known before the next drawing, so that two confirmations in one moment count as one.
  const isTaken = useRef(false);

  useEffect(() => {
    isTaken.current = isDone;
  }, [isDone]);

  useEffect(() => {
    if (hint === 0) return;
    const timer = setTimeout(() => setHint(0), HINT_STAYS);
    return () => clearTimeout(timer);
  }, [hint]);

  const tick = () => {
    if (haptics) haptic('selection');
  };

  const goHome = () => {
    if (!isTaken.current) thumb.goHome();
  };

  const confirm = (by: 'drag' | 'action') => {
    if (newest.current.off || isTaken.current) return goHome();
    isTaken.current = true;
    thumb.filledBy(by);
    setDone(true);
    if (haptics) haptic('medium');
    newest.current.onConfirm();
  };

  const tap = () => {
    if (off || isDone || Date.now() - dragStart.current < DRAG_TAIL) return;
    thumb.nudge();
    setHint((shown) => shown + 1);
    tick();
  };

  const markDrag = () => {
    dragStart.current = Date.now();
  };

  const { x, done } = thumb;
  useAnimatedReaction(
    () => travel > 0 && x.get() >= COMMIT_LINE * travel,
    (isOver, wasOver) => {
      if (wasOver !== null && isOver !== wasOver && done.get() === 0) scheduleOnRN(tick);
    },
  );

  return { off, isDone, hasHint: hint > 0, thumb, tap, markDrag, confirm, goHome };
}
