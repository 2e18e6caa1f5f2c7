/*
 * Tells a tap on the bubble from a drag and holds the shared values for its place, press scale and
 * lift. A drag remembers where finger and bubble were, follows the finger, and on release moves to
 * the place that the landing function picks. That place is reported to the React Native side, and
 * the resting place then returns through the props. A layout effect moves the bubble to a new
 * resting place unless it is the one just reported.
 */
import { useLayoutEffect } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  type SharedValue,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useMotion } from '@/ui/theme/use-motion';
import { type BubbleBand, landing } from './bubble-geometry';

/** How far a finger may carry the bubble out of its band. */
const OVERSHOOT = 40;

interface BubbleDrag {
  band: BubbleBand;
  rest: { x: number; top: number };
  held: SharedValue<boolean>;
  tilt: SharedValue<number>;
  onOpen: () => void;
  onDrop: (isLeft: boolean, top: number) => void;
}

/** The bubble follows the finger and snaps to an edge when it is let go, also when it is caught in flight. */
export function useBubbleDrag({ band, rest, held, tilt, onOpen, onDrop }: BubbleDrag) {
  const motion = useMotion();
  const play = useHaptic();
  const x = useSharedValue(rest.x);
  const top = useSharedValue(rest.top);
  const start = useSharedValue({ x: 0, top: 0 });
  const down = useSharedValue({ x: 0, y: 0 });
  const press = useSharedValue(1);
  const lift = useSharedValue(0);
  // Minus one stands for no drop that still waits to be recognised.
  const dropped = useSharedValue({ x: -1, top: -1 });

  useLayoutEffect(() => {
    // If the bubble was dropped at top 301.4 and the props return 301, the difference of 0.4 is
    // ignored; assigning it would cut the spring short.
    const last = dropped.get();
    // The place that was just reported comes back rounded: the running snap already leads there.
    if (Math.abs(last.x - rest.x) <= 2 && Math.abs(last.top - rest.top) <= 2) return;
    dropped.set({ x: -1, top: -1 }); // a later way back to that place is no snap
    cancelAnimation(x);
    cancelAnimation(top);
    x.set(rest.x);
    top.set(rest.top);
  }, [rest.x, rest.top, dropped, x, top]);

  const run = (value: SharedValue<number>, to: number, duration: number) => {
    'worklet';
    // The gesture callbacks call this on the UI thread, hence the worklet mark.
    value.set(motion ? withTiming(to, { duration }) : to);
  };
  const tick = () => play();

  const pan = Gesture.Pan()
    .minDistance(10)
    .onBegin(({ absoluteX, absoluteY }) => {
      down.set({ x: absoluteX, y: absoluteY });
      held.set(true);
      cancelAnimation(tilt);
      run(tilt, 0, 80);
      if (motion) press.set(withTiming(0.92, { duration: 90 }));
      // Runs on touch down, before it is known whether this is a drag. The snap is not stopped
      // here, so a mere tap lets it finish.
      start.set({ x: x.get(), top: top.get() });
    })
    .onStart(({ absoluteX, absoluteY }) => {
      const from = start.get();
      // The bubble has moved since touch down, so it was caught in flight. Its start is set back
      // by the finger's travel: at x 120 after 10 of travel the start becomes 110, and the next
      // update gives 110 + 10 = 120, without a jump.
      if (Math.abs(x.get() - from.x) > 1 || Math.abs(top.get() - from.top) > 1) {
        cancelAnimation(x);
        cancelAnimation(top);
        start.set({
          x: x.get() - (absoluteX - down.get().x),
          top: top.get() - (absoluteY - down.get().y),
        });
      }
      run(press, 1, 120);
      run(lift, 1, 140);
      scheduleOnRN(tick);
    })
    .onUpdate(({ absoluteX, absoluteY }) => {
      const height = start.get().top + absoluteY - down.get().y;
      x.set(start.get().x + absoluteX - down.get().x);
      // Only the height is limited: a band from 100 to 600 lets the finger reach 60 to 640.
      top.set(Math.max(band.minY - OVERSHOOT, Math.min(band.maxY + OVERSHOOT, height)));
    })
    .onEnd(({ velocityX, velocityY }) => {
      const target = landing(band, x.get(), top.get(), velocityX, velocityY);
      // Noted before the report goes out, so the layout effect can recognise the place when it
      // returns.
      dropped.set({ x: target.x, top: target.top });
      if (motion) {
        const snap = { duration: 450, overshootClamping: true };
        x.set(withSpring(target.x, { ...snap, dampingRatio: 0.75, velocity: velocityX }));
        top.set(withSpring(target.top, { ...snap, dampingRatio: 0.8, velocity: velocityY }));
      } else {
        x.set(target.x);
        top.set(target.top);
      }
      run(lift, 0, 180);
      scheduleOnRN(onDrop, target.isLeft, target.top);
    })
    .onFinalize(() => {
      // Also runs for a touch that never became a drag and so had no end callback; otherwise the
      // bubble would stay held and pressed.
      held.set(false);
      run(press, 1, 140);
      run(lift, 0, 180);
    });
  const tap = Gesture.Tap()
    .maxDistance(12)
    .maxDuration(900)
    .onEnd(() => scheduleOnRN(onOpen));

  // The first gesture to activate cancels the other, so a drag does not also open the basket.
  return { gesture: Gesture.Race(pan, tap), x, top, press, lift };
}
