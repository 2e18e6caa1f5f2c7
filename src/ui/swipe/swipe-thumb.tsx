/*
 * Turns a pan gesture into calls on the `Thumb` it is given and draws that thumb with arrow, check
 * and ring. A touch runs `grab`, then `drag` while the finger moves, `release` when the pan ends
 * well and `letGo` at the close. These run on the UI thread, so news for the parent goes through
 * `scheduleOnRN`. The styles read shared values and follow them without a React render.
 */
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { withAlpha } from '@/kit/theme/colors';
import { useUITheme } from '@/kit/theme/ui-context';
import { Arc, Arrow, Check } from './swipe-marks';
import type { Thumb } from './use-thumb';

/** The thumb's width and height. */
export const THUMB = 52;

/** Between the thumb and the ends of the track. */
export const PAD = 4;

interface Props {
  thumb: Thumb;
  off: boolean;
  isDone: boolean;
  /**
   * False until the track is measured, while it is off and once it is filled.
   */
  canDrag: boolean;
  onStart: () => void;
  onCommit: () => void;
  /** The finger left the thumb off its rest without a release. */
  onMiss: () => void;
  testID?: string;
}

const centred = { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' } as const;

export function SwipeThumb({ thumb, off, isDone, canDrag, onStart, onCommit, onMiss, testID }: Props) {
  const { brand, brandFill, gold, inkSoft, line, onBrand, surfaceAlt } = useUITheme();
  const isIdle = off && !isDone;
  const { x, held, done, spin, grab, drag, release, letGo } = thumb;

  // A sideways move of 6 starts the drag, while 14 up or down gives the touch up, so that a
  // surrounding list can still scroll.
  const gesture = Gesture.Pan()
    .enabled(canDrag)
    .activeOffsetX([-6, 6])
    .failOffsetY([-14, 14])
    .hitSlop(8)
    .onBegin(() => grab())
    .onStart(() => scheduleOnRN(onStart))
    .onUpdate(({ translationX }) => drag(-translationX))
    .onEnd(({ velocityX }, success) => {
      // `x` grows leftward, so the signs of distance and velocity are turned. `release` settles
      // the thumb by itself, and its answer decides whether to report.
      if (success && release(-velocityX)) scheduleOnRN(onCommit);
    })
    .onFinalize((_, success) => {
      // Runs also for touches that never became a drag. A tap that catches a nudging thumb at 10
      // stops it there, and `onMiss` then sends it home.
      letGo();
      if (!success && x.get() !== 0) scheduleOnRN(onMiss);
    });

  // Fully held, the thumb shrinks to 0.94 of its size, from 52 to about 49.
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: -x.get() }, { scale: 1 - 0.06 * held.get() }],
  }));
  const arrow = useAnimatedStyle(() => ({
    opacity: 1 - done.get(),
    transform: [{ scale: 1 - 0.4 * done.get() }],
  }));
  const check = useAnimatedStyle(() => ({
    opacity: done.get(),
    transform: [{ scale: 0.6 + 0.4 * done.get() }],
  }));
  // `spin` runs from 0 to 1 for a full turn, so its restart at 0 cannot be seen.
  const ring = useAnimatedStyle(() => ({
    opacity: done.get(),
    transform: [{ rotate: `${360 * spin.get()}deg` }],
  }));

  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        testID={testID}
        style={[{ position: 'absolute', top: PAD, right: PAD, width: THUMB, height: THUMB }, place]}
      >
        <View
          style={{
            ...StyleSheet.absoluteFill,
            borderWidth: 2,
            // The ring turns over this border and must stand out from it.
            borderColor: isIdle ? line : withAlpha(gold, isDone ? 0.35 : 1),
            borderRadius: THUMB / 2,
            backgroundColor: isIdle ? surfaceAlt : brandFill || brand,
          }}
        />
        <Animated.View style={[centred, arrow]}>
          <Arrow color={isIdle ? inkSoft : onBrand} />
        </Animated.View>
        <Animated.View style={[centred, check]}>
          <Check color={onBrand} />
        </Animated.View>
        <Animated.View style={[{ position: 'absolute', top: -1, left: -1, width: 54, height: 54 }, ring]}>
          <Arc color={gold} />
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}
