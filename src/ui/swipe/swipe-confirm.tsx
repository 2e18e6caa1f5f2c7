/*
 * Lays out a track with a thumb and derives its look from the thumb's way `x` and the fill state
 * `done`. The measured width gives `travel`; `useSwipe` takes it and returns shared values and
 * handlers, which go on to `SwipeThumb` and to the animated styles here. A drag or the
 * accessibility action ends in `confirm`, while a plain tap gives a nudge and a hint.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { T } from '@/kit/text/t';
import { withAlpha } from '@/kit/theme/colors';
import { useUITheme } from '@/kit/theme/ui-context';
import { Chevrons } from './swipe-marks';
import { PAD, SwipeThumb, THUMB } from './swipe-thumb';
import { useSwipe } from './use-swipe';

const HEIGHT = 60;

/** Keeps a text clear of the thumb, which rests at the right and ends at the left. */
const BESIDE_THUMB = 64;

interface Props {
  label: string;
  /** Shown from the confirmation until the work has ended. */
  pendingLabel: string;
  /** Must rise and fall after a confirmation: only then does the thumb come back. */
  pending: boolean;
  disabled?: boolean;
  /**
   * Called once for a confirmation; further ones are ignored until the track has been emptied.
   */
  onConfirm: () => void;
  haptics?: boolean;
  hint?: string;
  testID?: string;
}

/** Confirms by dragging a thumb from the right end of a track to the left, which no stray touch does. */
export function SwipeConfirm({
  label,
  pendingLabel,
  pending,
  disabled = false,
  onConfirm,
  haptics = true,
  hint = 'اسحب الدائرة إلى آخر الشريط',
  testID,
}: Props) {
  const { brand, brandFill, ink, line, onBrand } = useUITheme();
  // 0 until the first layout, which makes `travel` 0 and keeps the thumb from being dragged.
  const [width, setWidth] = useState(0);
  // A width of 300 gives 300 - 52 - 8 = 240. The fill, shifted by that much at rest, then shows
  // 60: the thumb with its padding. A track narrower than that gives 0, not a negative way.
  const travel = Math.max(0, width - THUMB - 2 * PAD);
  const { off, isDone, hasHint, thumb, tap, markDrag, confirm, goHome } = useSwipe({
    travel,
    pending,
    disabled,
    haptics,
    onConfirm,
  });
  const { x, done } = thumb;
  // Off without being filled, as when disabled; a pending track counts as filled once it is
  // measured and so keeps its brand colours.
  const isIdle = off && !isDone;
  // Used as the end of input ranges, which must not collapse to [0, 0] before the track is
  // measured.
  const way = Math.max(travel, 1);

  // As wide as the track and pushed out to the right: only transforms move without a new layout.
  const fill = useAnimatedStyle(() => ({
    opacity: interpolate(x.get(), [0, 0.15 * way], [0, 1], Extrapolation.CLAMP),
    transform: [{ translateX: Math.min(travel, Math.max(0, travel - x.get())) }],
  }));
  // Faded out by half of the way, and hidden at once when `done` leaves 0, so that the two texts
  // do not overlap.
  const invitation = useAnimatedStyle(() => ({
    opacity:
      done.get() > 0
        ? 0
        : interpolate(x.get(), [0, 0.5 * way], [1, 0], Extrapolation.CLAMP) * (off ? 0.6 : 1),
    transform: [{ translateX: interpolate(x.get(), [0, way], [0, -24], Extrapolation.CLAMP) }],
  }));
  const progress = useAnimatedStyle(() => ({ opacity: done.get() }));

  return (
    <Pressable
      role="button"
      aria-label={label}
      accessibilityHint={`${hint}، أو انقر مرتين للتأكيد`}
      disabled={off}
      aria-busy={pending}
      accessibilityActions={[{ name: 'activate', label }]}
      onAccessibilityAction={({ nativeEvent }) => {
        // Checked here against the rendered state; `confirm` checks again with its ref, which
        // catches a second action before the next render.
        if (nativeEvent.actionName === 'activate' && !off && !isDone) confirm('action');
      }}
      onPress={tap}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      testID={testID}
      style={{ height: HEIGHT, borderRadius: HEIGHT / 2, overflow: 'hidden' }}
    >
      <View
        style={{
          ...StyleSheet.absoluteFill,
          borderWidth: 1.5,
          borderColor: isIdle ? 'transparent' : withAlpha(brand, 0.28),
          borderRadius: HEIGHT / 2,
          backgroundColor: isIdle ? line : withAlpha(brand, 0.12),
        }}
      />
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { borderRadius: HEIGHT / 2, backgroundColor: brandFill || brand, pointerEvents: 'none' },
          fill,
        ]}
      />
      <Animated.View style={[styles.row, { left: 16, right: BESIDE_THUMB }, invitation]}>
        {!off && <Chevrons color={ink} />}
        <T bold center numberOfLines={1} adjustsFontSizeToFit color={ink} style={styles.text}>
          {hasHint ? 'اسحب الدائرة إلى اليسار' : label}
        </T>
      </Animated.View>
      <Animated.View style={[styles.row, { left: BESIDE_THUMB, right: 16 }, progress]}>
        <T bold center numberOfLines={1} adjustsFontSizeToFit color={onBrand} style={styles.text}>
          {pending || isDone ? pendingLabel : ''}
        </T>
      </Animated.View>
      <SwipeThumb
        thumb={thumb}
        off={off}
        isDone={isDone}
        canDrag={!off && !isDone && travel > 0}
        onStart={markDrag}
        onCommit={() => confirm('drag')}
        onMiss={goHome}
        testID={testID && `${testID}-thumb`}
      />
    </Pressable>
  );
}

/**
 * The text rows take no touches, so taps and drags reach what lies beneath them.
 */
const styles = StyleSheet.create({
  text: { flexShrink: 1 },
  row: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    pointerEvents: 'none',
  },
});
