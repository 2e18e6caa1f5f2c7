/*
 * Owns the shared values that move the thumb, its fill and its ring, and decides how they change.
 * Worklets for the gesture write `x` on the UI thread, and `release` uses the swipe rules to send
 * it to either end. Two effects follow `isDone`: one runs `done` and `spin` and empties the track
 * on cleanup, the other places `x` according to the cause kept in `filledBy`. The caller must
 * therefore record the cause before it sets `isDone`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { EASE_OUT } from '@/ui/theme/easing';
import { band, swipeCommits } from './swipe-rules';

/** The application decides by itself what moves; the engine must not look at the phone's setting again. */
const reduceMotion = ReduceMotion.Never;

const run = (ms: number) => ({ duration: ms, easing: EASE_OUT, reduceMotion });
const pressIn = run(120);
const pressOut = run(150);
/**
 * Clamped, so the thumb stops at the end of the track; the spring to the start may swing a little
 * past its goal.
 */
const toEnd = { duration: 300, dampingRatio: 0.8, overshootClamping: true, reduceMotion };
const toStart = { duration: 400, dampingRatio: 0.8, reduceMotion };
const toRest = { duration: 400, dampingRatio: 1, reduceMotion };
const turn = { duration: 900, easing: Easing.linear, reduceMotion };

const NUDGE = 18;
const FIRST_NUDGE_AFTER = 650;

export type Thumb = ReturnType<typeof useThumb>;

/** Everything that moves on the track; `x` is the thumb's way from its rest at the right toward the left end. */
export function useThumb(travel: number, isDone: boolean, off: boolean) {
  const still = useReduceMotion();
  const x = useSharedValue(0);
  const startX = useSharedValue(0);
  const held = useSharedValue(0);
  /** Known at once, before the thumb has begun to give way. */
  const isHeld = useSharedValue(false);
  const done = useSharedValue(0);
  const spin = useSharedValue(0);
  // With 'work' as the default, a fill that no confirmation announced sets `x` at once. After
  // 'drag' the release spring already runs and is left alone.
  const filledBy = useRef<'drag' | 'action' | 'work'>('work');
  const hasNudged = useRef(false);

  useEffect(() => {
    if (!isDone) return;
    done.set(still ? 1 : withTiming(1, run(220)));
    if (!still) spin.set(withRepeat(withTiming(1, turn), -1, false, undefined, reduceMotion));
    // Also runs when `still` changes while filled; the effect below then finds 'work' and puts `x`
    // back to `travel`.
    return () => {
      cancelAnimation(spin);
      spin.set(0);
      done.set(still ? 0 : withTiming(0, { duration: 180, reduceMotion }));
      x.set(still ? 0 : withSpring(0, toRest));
      filledBy.current = 'work';
    };
  }, [isDone, still, done, spin, x]);

  useEffect(() => {
    if (!isDone) return;
    // A released thumb is on its way already, and a new width takes the thumb along.
    if (filledBy.current === 'action') x.set(still ? travel : withSpring(travel, toEnd));
    else if (filledBy.current === 'work') x.set(travel);
    // From now on a new width while filled moves the thumb to the new end, whatever filled it.
    filledBy.current = 'action';
  }, [isDone, travel, still, x]);

  const nudge = () => {
    if (!still) x.set(withSequence(reduceMotion, withTiming(NUDGE, run(180)), withSpring(0, toStart)));
  };
  // Reads the state at the moment the timer fires, without making it a dependency that would
  // restart the timer.
  const nudgeFirst = useEffectEvent(() => {
    if (!off && !isDone && !isHeld.get()) nudge();
  });

  useEffect(() => {
    if (travel <= 0 || hasNudged.current) return;
    hasNudged.current = true;
    const timer = setTimeout(() => nudgeFirst(), FIRST_NUDGE_AFTER);
    return () => clearTimeout(timer);
  }, [travel]);

  return {
    x,
    held,
    done,
    spin,
    nudge,
    filledBy: (cause: 'drag' | 'action') => {
      filledBy.current = cause;
    },
    goHome: () => x.set(withSpring(0, toStart)),
    grab: () => {
      'worklet';
      isHeld.set(true);
      // The running animation must stop first, or it would keep writing `x`. The drag then goes on
      // from where the thumb is: caught at 12 and moved by 30, it stands at 42.
      cancelAnimation(x);
      startX.set(x.get());
      if (!still) held.set(withTiming(1, pressIn));
    },
    drag: (distance: number) => {
      'worklet';
      // With a way of 240, a distance of 270 from rest gives 240 + 30 / 3 = 250.
      x.set(band(startX.get() + distance, travel));
    },
    /** Whether the release confirms. */
    release: (velocity: number) => {
      'worklet';
      // With a way of 240 a release confirms from 196.8 on, or from 108 when faster than 700.
      const commits = swipeCommits(x.get(), travel, velocity);
      x.set(
        commits
          ? withSpring(travel, { ...toEnd, velocity })
          : withSpring(0, { ...toStart, velocity: -velocity }),
      );
      return commits;
    },
    letGo: () => {
      'worklet';
      isHeld.set(false);
      held.set(withTiming(0, pressOut));
    },
  };
}
