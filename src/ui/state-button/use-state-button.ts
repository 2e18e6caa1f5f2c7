/*
 * Carries one press through its phases: `run` starts the work, `settle` takes the outcome, gives
 * haptic, spoken and animated feedback, and sets a timer back to idle. Refs hold what must be
 * known before the next render: whether work runs, whether the component is still mounted, and
 * which timer is pending.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { announce } from '@/platform/announcements';
import { haptic } from '@/platform/haptics';
import { shake } from '@/ui/motion/shake';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

export type Phase = 'idle' | 'saving' | 'success' | 'error';

/** How long each outcome stays on the button's face. */
const stays = { success: 1400, error: 1600 };

/** Runs one piece of work at a time and tells how it stands. */
export function useStateButton(work: () => unknown, doneLabel: string) {
  const motion = useMotion();
  const [phase, setPhase] = useState<Phase>('idle');
  const shift = useAnimatedValue(0);
  const tick = useAnimatedValue(0);
  const isRunning = useRef(false);
  const isPresent = useRef(true);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    // Effects can be cleaned up and run again on the same component, as in Strict Mode, so this
    // must be set back to true.
    isPresent.current = true;
    return () => {
      isPresent.current = false;
      clearTimeout(rest.current);
    };
  }, []);

  const settle = (outcome: 'success' | 'error') => {
    isRunning.current = false;
    if (!isPresent.current) return;
    setPhase(outcome);
    haptic(outcome);
    if (outcome === 'success') {
      tick.setValue(motion ? 0 : 1);
      if (motion)
        Animated.spring(tick, { toValue: 1, speed: 18, bounciness: 12, useNativeDriver: native }).start();
      announce(doneLabel);
    } else if (motion) shake(shift);
    rest.current = setTimeout(() => setPhase('idle'), stays[outcome]);
  };

  const run = () => {
    if (isRunning.current) return;
    isRunning.current = true;
    // Otherwise the timer of the last outcome would set the new run to idle.
    clearTimeout(rest.current);
    setPhase('saving');
    // Wrapping the call makes a synchronous throw a failure and a plain return value a success.
    new Promise((resolve) => resolve(work())).then(
      () => settle('success'),
      () => settle('error'),
    );
  };

  return { phase, run, shift, tick };
}
