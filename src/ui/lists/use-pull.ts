/*
 * Turns a downward pan at the top of a list into a refresh. The gesture runs in worklets on shared
 * values: touches decide whether it activates, updates move the offset and arm it, and the end
 * either holds the list or lets it go. React state then takes over, and an effect settles the
 * offset whenever isHeld changes. The caller must report every scroll through trackScroll, or
 * atTop goes stale.
 */
import { useContext, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { ReduceMotion, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { haptic } from '@/platform/haptics';
import { UiContext } from '@/ui/theme/ui-context';
import { HELD_AT, isPull, pulledBy, TRIGGER } from './pull-rules';
import { useFingerPull } from './use-finger-pull';

/** How long the list stays pulled when its owner does not start to refresh. */
const PATIENCE = 500;

/** The application decides by itself what moves; the engine must not look at the phone's setting again. */
const reduceMotion = ReduceMotion.Never;

/** Lively on the way to the held place, calmer on the way back. */
function settle(to: number, motion: boolean) {
  'worklet';
  // Critical damping for this stiffness would be about 41, so both springs overshoot a little, the
  // one towards the held place more.
  return motion
    ? withSpring(to, { stiffness: 427, damping: to === HELD_AT ? 31 : 34, mass: 1, reduceMotion })
    : withTiming(to, { duration: 120, reduceMotion });
}

export function usePull(refreshing: boolean, onRefresh?: () => void) {
  const { prefs, motion } = useContext(UiContext);
  const [isReleased, setReleased] = useState(false);
  // The owner's flag has taken over. Left on, isReleased could hold the list after a refresh
  // shorter than PATIENCE.
  if (refreshing && isReleased) setReleased(false);
  const isHeld = refreshing || isReleased;

  const container = useRef<View>(null);
  const offset = useSharedValue(0);
  const start = useSharedValue({ x: 0, y: 0 });
  const atTop = useSharedValue(true);
  const armed = useSharedValue(false);
  // Mirrors isHeld for the worklets, which cannot wait for a render.
  const held = useSharedValue(false);
  const canPull = onRefresh !== undefined;
  useFingerPull(container, () => canPull && atTop.get() && !held.get());

  useEffect(() => {
    if (!isReleased) return;
    const timer = setTimeout(() => setReleased(false), PATIENCE);
    return () => clearTimeout(timer);
  }, [isReleased]);

  useEffect(() => {
    held.set(isHeld);
    offset.set(settle(isHeld ? HELD_AT : 0, motion));
  }, [held, offset, isHeld, motion]);

  const tick = () => {
    if (prefs.haptics) haptic('selection');
  };
  const release = () => {
    setReleased(true);
    onRefresh?.();
  };

  const follow = (y: number) => {
    'worklet';
    // At 0.35 of the finger's way, 182 points down give 63.7 and 183 give 64.05, which arms the
    // pull.
    const pulled = pulledBy(y - start.get().y);
    const isArmed = pulled >= TRIGGER;
    // Ticks only on crossing the trigger; moving back above it and down again ticks once more.
    if (isArmed && !armed.get()) scheduleOnRN(tick);
    armed.set(isArmed);
    offset.set(pulled);
  };

  const gesture = Gesture.Pan()
    .enabled(canPull)
    .manualActivation(true)
    .onTouchesDown(({ allTouches: [touch] }) => {
      if (touch) start.set({ x: touch.absoluteX, y: touch.absoluteY });
    })
    .onTouchesMove(({ allTouches: [touch] }, manager) => {
      const { x, y } = start.get();
      // With manual activation the touch stays with the list until this holds.
      if (touch && atTop.get() && !held.get() && isPull(touch.absoluteX - x, touch.absoluteY - y))
        manager.activate();
    })
    .onUpdate(({ absoluteY }) => follow(absoluteY))
    .onEnd(({ absoluteY }, success) => {
      if (success) follow(absoluteY); // a quick pull may end with its first movement
      const refreshes = success && armed.get() && !held.get();
      if (refreshes) {
        // Set here at once, so the settling below aims at HELD_AT and a second pull is refused
        // before React has rendered.
        held.set(true);
        scheduleOnRN(release);
      }
      armed.set(false);
      offset.set(settle(held.get() ? HELD_AT : 0, motion));
    });

  // Allows for a fraction of a point; negative offsets from overscrolling count as the top too.
  const trackScroll = (y: number) => atTop.set(y <= 1);
  return { gesture, container, offset, isHeld, trackScroll };
}
