/*
 * Keeps the state of one hold and the animated value that shows it. begin starts a timer and a
 * fill of equal length, the timer arms the hold, and end confirms only if it was armed; otherwise
 * the fill drains. The timer decides, never the animation. Leaving the foreground or a change of
 * the card drops the hold at once.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { card } from '@/platform/card';
import { foreground } from '@/platform/foreground';
import { haptic } from '@/platform/haptics';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

const EMPTY_MS = 180;

const isInForeground = () => foreground.state() === 'active';

interface HoldOptions {
  seconds: number;
  haptics: boolean;
  /** The confirmed work is running. */
  pending: boolean;
  isBlocked: boolean;
  onConfirm: () => void;
}

/** Confirms when a finger that has rested long enough is lifted. */
export function useHold({ seconds, haptics, pending, isBlocked, onConfirm }: HoldOptions) {
  const motion = useMotion();
  const progress = useAnimatedValue(0);
  // Kept in a ref, so that timer, listeners and press handlers share the present state without a
  // redraw.
  const hold = useRef({ isHolding: false, isArmed: false });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** The finger no longer counts. */
  const stop = () => {
    // A timer left over from a press lifted at 1900 ms could arm a second press at 1950 ms after
    // only 50 ms.
    clearTimeout(timer.current);
    hold.current = { isHolding: false, isArmed: false };
    progress.stopAnimation();
  };

  const empty = () => {
    if (motion) glide(progress, 0, EMPTY_MS).start();
    else progress.setValue(0);
  };

  /** Nothing of a hold outlives a trip to the background, or a card that comes over it. */
  const forget = () => {
    stop();
    progress.setValue(0);
  };

  const arm = () => {
    if (!hold.current.isHolding || !isInForeground()) return;
    hold.current.isArmed = true;
    if (haptics) haptic('medium');
  };

  const begin = () => {
    forget();
    // Must follow forget, which puts a fresh object with isHolding false in the ref.
    hold.current.isHolding = true;
    Animated.timing(progress, {
      toValue: 1,
      duration: seconds * 1000,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver: native,
    }).start();
    timer.current = setTimeout(arm, seconds * 1000);
  };

  const commit = () => {
    if (isBlocked) return;
    stop();
    // A screen reader's action comes without a hold, so the fill may still be at 0 here.
    progress.setValue(1);
    if (haptics) haptic('selection');
    onConfirm();
  };

  const end = () => {
    // Read before stop, which resets both marks.
    const { isHolding, isArmed } = hold.current;
    if (!isHolding) return;
    stop();
    if (isArmed && !isBlocked && isInForeground()) commit();
    else empty();
  };

  // Effect events let the effects below subscribe once and still run the functions of the latest
  // drawing.
  const interrupt = useEffectEvent(forget);
  const endWork = useEffectEvent(empty);

  useEffect(() => {
    const endings = [
      foreground.onChange((state) => {
        if (state !== 'active') interrupt();
      }),
      card.onChange(() => interrupt()),
    ];
    return () => {
      for (const end of endings) end();
      clearTimeout(timer.current);
      progress.stopAnimation();
    };
  }, [progress]);

  // The fill stays full while the work runs.
  const wasPending = useRef(pending);
  useEffect(() => {
    // Only the fall from true to false drains the fill; a first drawing with pending false does
    // nothing.
    if (wasPending.current && !pending) endWork();
    wasPending.current = pending;
  }, [pending]);

  return { progress, begin, end, commit };
}
