/*
 * Shows a short hint above the lower edge while the arrange button is pressed or after a tap,
 * fading it in and out. `ArrangeHint` keeps the last kind on screen until the fade has ended, then
 * removes itself. For a hold it adds `HoldRing`, which works out from the start of the press how
 * far the ring has already filled. The fade follows the motion setting; the ring doesn't.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Reanimated, {
  ReduceMotion,
  Easing as UiEasing,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import type { ArrangeHintKind } from '@/contract/host-state';
import { toHindi } from '@/domain/lenses/plan-badge';
import { clock } from '@/platform/clock';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { HOLD_MS } from './hold-to-arrange';

const INK = '#FFFAF0';
const RADIUS = 9;
/**
 * Circumference, about 56.5. Used as the dash length, it lets the dash offset alone decide how
 * much of the ring is drawn.
 */
const LENGTH = 2 * Math.PI * RADIUS;

const AnimatedCircle = Reanimated.createAnimatedComponent(Circle);

const texts = {
  hold: 'استمر بالضغط لبدء الترتيب',
  tap: 'اضغط مطوّلاً ثانيتين للترتيب',
};

/** Fills while the button is held, counting the seconds down; it measures time, so it always moves. */
function HoldRing({ at }: { at: number }) {
  const { accent } = useTheme().colors;
  const fill = useSharedValue(0);
  // Read once at mount and clamped to the hold's length, so a late mount or a shifted clock can't
  // give a negative duration. The ring is keyed by `at`, so a new press mounts a new ring and
  // measures afresh.
  const [elapsed] = useState(() => Math.max(0, Math.min(HOLD_MS, clock.now() - at)));
  // The hold is split into halves, shown as 2 and then 1.
  const [seconds, setSeconds] = useState(elapsed < HOLD_MS / 2 ? 2 : 1);
  useEffect(() => {
    // Starts at the share already held, then runs for the remaining time only. With a `HOLD_MS` of
    // 2000 and 300 elapsed, it would start at 0.15 and take 1700 ms.
    fill.set(elapsed / HOLD_MS);
    fill.set(
      withTiming(1, {
        duration: HOLD_MS - elapsed,
        easing: UiEasing.linear,
        reduceMotion: ReduceMotion.Never,
      }),
    );
    // Turns to 1 at half of the hold, counted from the press and not from the mount; at once if
    // that moment has passed.
    const countdown = setTimeout(() => setSeconds(1), Math.max(0, HOLD_MS / 2 - elapsed));
    return () => clearTimeout(countdown);
  }, [elapsed, fill]);
  // An offset of the full length hides the stroke and 0 closes the ring; at a fill of 0.5 half of
  // it shows.
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - fill.get()) }));
  const circle = { cx: 11, cy: 11, r: RADIUS, strokeWidth: 2.5, fill: 'none' };
  return (
    <View style={{ width: 22, height: 22, alignItems: 'center', justifyContent: 'center' }}>
      <Svg width={22} height={22} style={[StyleSheet.absoluteFill, { transform: [{ rotate: '-90deg' }] }]}>
        <Circle {...circle} stroke="rgba(255,255,255,.25)" />
        <AnimatedCircle
          {...circle}
          stroke={accent}
          strokeLinecap="round"
          strokeDasharray={`${LENGTH} ${LENGTH}`}
          animatedProps={animatedProps}
        />
      </Svg>
      <Text style={{ fontSize: 11, lineHeight: 20, fontWeight: '700', color: INK, textAlign: 'center' }}>
        {toHindi(seconds)}
      </Text>
    </View>
  );
}

interface ArrangeHintProps {
  kind: ArrangeHintKind;
  /** When the press began. */
  at: number;
  /** Distance from the lower edge. */
  bottom: number;
}

/** Says what the hold-to-arrange button is waiting for. */
export function ArrangeHint({ kind, at, bottom }: ArrangeHintProps) {
  const { navy } = useTheme().colors;
  const motion = useMotion();
  const appearance = useAnimatedValue(0);
  // Outlives `kind`, so the words stay in place while the hint fades out.
  const [shown, setShown] = useState(kind);
  // Set during render, so a new kind replaces the old words before anything is drawn. An empty
  // kind is skipped here and left to the timer below.
  if (kind && kind !== shown) setShown(kind);

  useEffect(() => {
    const move = Animated.timing(appearance, {
      toValue: kind ? 1 : 0,
      duration: motion ? (kind ? 140 : 120) : 0,
      easing: kind ? Easing.out(Easing.quad) : Easing.in(Easing.quad),
      useNativeDriver: native,
    });
    move.start();
    if (kind) return;
    // Waits 130 ms, just past the fade of 120. If a new kind arrives sooner, the cleanup cancels
    // the removal and the hint stays.
    const removal = setTimeout(() => setShown(''), motion ? 130 : 0);
    return () => clearTimeout(removal);
  }, [appearance, kind, motion]);

  if (!shown) return null;
  return (
    <View
      style={{ position: 'absolute', left: 0, right: 0, bottom, alignItems: 'center', pointerEvents: 'none' }}
    >
      <Animated.View
        testID="arrange-hint"
        aria-live="polite"
        style={{
          flexDirection: 'row-reverse',
          alignItems: 'center',
          gap: 10,
          paddingHorizontal: 16,
          paddingVertical: 10,
          borderRadius: 18,
          borderWidth: 1,
          borderColor: 'rgba(255,255,255,.16)', // sets it off from cards of its own colour
          backgroundColor: navy,
          opacity: appearance,
          transform: [{ translateY: appearance.interpolate({ inputRange: [0, 1], outputRange: [8, 0] }) }],
        }}
      >
        {shown === 'hold' && <HoldRing key={at} at={at} />}
        <Text style={{ fontSize: 13, color: INK }}>{texts[shown]}</Text>
      </Animated.View>
    </View>
  );
}
