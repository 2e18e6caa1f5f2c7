/*
 * Turns a pan on one row into changes of the shared drag values, and turns those values into the
 * style of each row. A touch is first checked, then claims `active`, moves `dy` and `hover`, and
 * on release sets `settling` while the row goes to its slot. After a real move these stay set
 * until the rows come back in another sequence; a return to the old slot ends the drag here.
 */
import { useLayoutEffect } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useMotion } from '@/ui/theme/use-motion';
import { STEP } from './arrange-item';
import type { DragState } from './use-drag-state';

const LIFT_MS = 150;
const SHIFT_MS = 200;

/** One row's part in a drag: it follows the finger, or makes room for the row that does. */
export function useRowDrag(
  index: number,
  count: number,
  drag: DragState,
  onDrop: (from: number, to: number) => void,
) {
  const motion = useMotion();
  const { active, hover, instant, settling, sequence } = drag;
  const slot = useSharedValue(index);
  const dy = useSharedValue(0);
  const lift = useSharedValue(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a drag that other rows ended leaves nothing lifted
  useLayoutEffect(() => {
    slot.set(index);
    dy.set(0);
    lift.set(0);
  }, [index, sequence, slot, dy, lift]);

  const liftTo = (value: number) => {
    'worklet';
    lift.set(motion ? withTiming(value, { duration: LIFT_MS }) : value);
  };
  const endDrag = () => {
    'worklet';
    active.set(-1);
    hover.set(-1);
    settling.set(false);
  };
  /** Lets the row go into a slot; it reports the move once it lies there. */
  const drop = (to: number, velocity: number) => {
    'worklet';
    const from = slot.get();
    // An interrupted spring passes false: the row then goes home and no move is reported. After a
    // reported move the early return keeps the row drawn where it was dropped; ending the drag
    // here would throw it back until the new order arrives.
    const finish = (isDone?: boolean) => {
      'worklet';
      if (to !== from && isDone) {
        scheduleOnRN(onDrop, from, to);
        return;
      }
      if (to !== from) dy.set(0);
      endDrag();
    };
    if (motion) {
      const home = { duration: 400, dampingRatio: 0.8, velocity };
      dy.set(withSpring((to - from) * STEP, home, finish));
      return;
    }
    if (to === from) dy.set(0);
    finish(true);
  };

  const gesture = Gesture.Pan()
    .minDistance(0)
    .onTouchesDown((_event, manager) => {
      const isOtherHeld = active.get() >= 0 && active.get() !== slot.get();
      if (settling.get() || isOtherHeld) manager.fail();
    })
    .onBegin(() => {
      active.set(slot.get());
      hover.set(slot.get());
      liftTo(1);
    })
    .onUpdate(({ translationY }) => {
      if (active.get() !== slot.get()) return;
      dy.set(translationY);
      // From slot 2, a pull of 100 is 1.39 steps and rounds to 1, so the target is 3. A pull of
      // -200 gives -1, which is held at 0.
      const target = slot.get() + Math.round(translationY / STEP);
      hover.set(Math.max(0, Math.min(count - 1, target)));
    })
    .onFinalize(({ velocityY }, isDone) => {
      // A touch that was refused has not begun anything.
      if (active.get() !== slot.get() || settling.get()) return;
      settling.set(true);
      liftTo(0);
      drop(isDone ? hover.get() : slot.get(), velocityY);
    });

  const style = useAnimatedStyle(() => {
    const own = slot.get();
    const isDragged = active.get() === own;
    let shift = 0;
    if (!isDragged && active.get() >= 0) {
      // With slot 1 dragged over slot 3, rows 2 and 3 move up by one step and row 4 stays.
      if (active.get() < own && hover.get() >= own) shift = -STEP;
      if (active.get() > own && hover.get() <= own) shift = STEP;
    }
    // When a new order arrives, slots change and shifts fall back to 0 together; gliding then
    // would show rows away from their places.
    const glides = motion && !instant.get();
    const place = isDragged ? dy.get() : glides ? withTiming(shift, { duration: SHIFT_MS }) : shift;
    return {
      top: own * STEP,
      zIndex: isDragged ? 10 : 0,
      elevation: isDragged ? 6 : 0,
      shadowOpacity: 0.18 * lift.get(),
      transform: [{ translateY: place }, { scale: 1 + 0.04 * lift.get() }],
    };
  });

  return { gesture, style };
}
