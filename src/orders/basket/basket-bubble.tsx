/*
 * Draws the floating basket button with its progress ring, picture and badge, laid over the area
 * of its parent. The component creates the shared values that the drag and attention hooks work
 * with, and one animated style joins them into position, scale and tilt. The resting place belongs
 * to the owner: a drop is turned into a side and a fraction of the band for `onPlace`, and the
 * props that come back decide where the bubble rests. Accessibility actions go through the same
 * `onPlace` and `onOpen`.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Reanimated, {
  Easing,
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { touchThrough } from '@/kit/theme/touch-through';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { EASE_OUT } from '@/ui/theme/easing';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { bandOf, type Insets, restOf, SIZE, withinOne } from './bubble-geometry';
import { BubbleHint } from './bubble-hint';
import { BubblePicture } from './bubble-picture';
import { useBubbleAttention } from './use-bubble-attention';
import { useBubbleDrag } from './use-bubble-drag';

const RADIUS = 28;
/**
 * The way once round the ring, about 175.9; it is both the length of the dash and the offset that
 * hides it fully.
 */
const LENGTH = 2 * Math.PI * RADIUS;

const AnimatedCircle = Reanimated.createAnimatedComponent(Circle);

type Side = 'left' | 'right';

interface BasketBubbleProps {
  remaining: number;
  total: number;
  side: Side;
  /** 0 is the highest place, 1 the lowest. */
  y: number;
  onOpen: () => void;
  onPlace: (side: Side, y: number) => void;
  insets: Insets;
  label: string;
  showHint: boolean;
  onHintSeen: () => void;
}

/** Follows a number, at its own pace where animations run. */
function useProgress(value: number): SharedValue<number> {
  const motion = useMotion();
  // Starts at the value itself, so the first drawing shows the ring as it stands instead of
  // filling it from empty.
  const progress = useSharedValue(value);
  useEffect(() => {
    progress.set(motion ? withTiming(value, { duration: 500, easing: Easing.out(Easing.cubic) }) : value);
  }, [motion, progress, value]);
  return progress;
}

/**
 * Two circles lie on the same path, a full track and the arc over it. A stroke begins at three
 * o'clock, so the drawing is turned back by 90 degrees to let the arc start at the top.
 */
function Ring({ fill, isDone }: { fill: number; isDone: boolean }) {
  const { colors } = useTheme();
  const progress = useProgress(fill);
  // The offset hides the part not yet filled: a fill of 0.25 shifts the dash by about 132 of 175.9
  // and leaves a quarter in sight.
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - progress.get()) }));
  const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: 4, fill: 'none' };
  return (
    <Svg width={SIZE} height={SIZE} style={[StyleSheet.absoluteFill, { transform: [{ rotate: '-90deg' }] }]}>
      <Circle {...circle} stroke={colors.soft} />
      <AnimatedCircle
        {...circle}
        stroke={isDone ? colors.green : colors.accent}
        strokeLinecap="round"
        strokeDasharray={`${LENGTH} ${LENGTH}`}
        animatedProps={animatedProps}
      />
    </Svg>
  );
}

/**
 * The minimum width equals the height, so a short number sits in a circle and a longer one
 * stretches it into a pill.
 */
function Badge({ remaining, isDone }: { remaining: number; isDone: boolean }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        position: 'absolute',
        top: -3,
        right: -3,
        minWidth: 22,
        height: 22,
        paddingHorizontal: 4,
        borderRadius: 11,
        borderWidth: 2,
        borderColor: colors.card,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: isDone ? colors.green : colors.accent,
      }}
    >
      {isDone ? (
        <Icon name="check" size={12} color={colors.card} />
      ) : (
        <Text style={{ fontSize: 11, lineHeight: 18, fontWeight: '700', color: colors.onAccent }}>
          {remaining}
        </Text>
      )}
    </View>
  );
}

/** What is left to pack, always at hand: tapped it opens the basket, thrown it finds another edge. */
export function BasketBubble(props: BasketBubbleProps) {
  const { remaining, total, side, y, onOpen, onPlace, insets, label, showHint, onHintSeen } = props;
  const { colors } = useTheme();
  const motion = useMotion();
  const band = bandOf(useWindowDimensions(), insets);
  // A total of 0 does not count as done: the badge then shows the number, and the ring, filled to
  // 1 to avoid a division by zero, keeps the accent colour.
  const isDone = total > 0 && remaining <= 0;
  const held = useSharedValue(false);
  const tilt = useSharedValue(0);
  const hop = useSharedValue(0);
  const items = useSharedValue(isDone ? 0 : 1);
  // Without animations it starts at 1, so the bubble is fully there from the first frame.
  // Otherwise it fades in while its scale grows from 0.9 to 1.
  const appear = useSharedValue(motion ? 0 : 1);
  useEffect(() => {
    appear.set(motion ? withTiming(1, { duration: 200, easing: EASE_OUT }) : 1);
  }, [appear, motion]);
  useBubbleAttention(isDone, total, { tilt, hop, items, held });

  // The reverse of `restOf`: in a band from 180 to 670, a top of 425 becomes 0.5. `bandOf` keeps
  // the two limits at least 1 apart, so the divisor is not zero.
  const place = (isLeft: boolean, top: number) =>
    onPlace(isLeft ? 'left' : 'right', (top - band.minY) / (band.maxY - band.minY));
  const { gesture, x, top, press, lift } = useBubbleDrag({
    band,
    rest: restOf(band, side, y),
    held,
    tilt,
    onOpen,
    onDrop: place,
  });
  // The hop is added here and not written into `top`, so the hint, which reads `top`, does not hop
  // along. The moves come before scale and tilt in the list; the other way round, a tilted or
  // enlarged bubble would be carried off its place.
  const look = useAnimatedStyle(() => ({
    opacity: appear.get(),
    shadowOpacity: 0.16 + 0.16 * lift.get(),
    elevation: 8 + 8 * lift.get(),
    transform: [
      { translateX: x.get() },
      { translateY: top.get() + hop.get() },
      { scale: (0.9 + 0.1 * appear.get()) * press.get() * (1 + 0.12 * lift.get()) },
      { rotate: `${tilt.get()}deg` },
    ],
  }));

  // Clamped before stepping, since a `y` outside the range is drawn at the nearest limit: 7 counts
  // as 1, and one step up gives 0.75 at once.
  const height = withinOne(y);
  // They do without a drag what a throw does. A vertical step is a quarter of the band and stops
  // at its ends, so moving up from 0.1 gives 0.
  const actions: Record<string, { label: string; work: () => void }> = {
    activate: { label: 'فتح السلة', work: onOpen },
    moveSide: {
      label: side === 'left' ? 'انقلها إلى اليمين' : 'انقلها إلى اليسار',
      work: () => onPlace(side === 'left' ? 'right' : 'left', height),
    },
    moveUp: { label: 'انقلها للأعلى', work: () => onPlace(side, Math.max(0, height - 0.25)) },
    moveDown: { label: 'انقلها للأسفل', work: () => onPlace(side, Math.min(1, height + 0.25)) },
  };

  return (
    <View style={[StyleSheet.absoluteFill, touchThrough]}>
      {showHint && <BubbleHint x={x} top={top} windowWidth={band.width} onSeen={onHintSeen} />}
      <GestureDetector gesture={gesture}>
        <Reanimated.View
          accessible
          testID="basket-button"
          role="button"
          aria-label={label}
          accessibilityHint="يفتح سلة التجهيز. يمكن سحبها إلى أي مكان، أو نقلها من قائمة الإجراءات."
          accessibilityActions={Object.entries(actions).map(([name, action]) => ({
            name,
            label: action.label,
          }))}
          onAccessibilityAction={({ nativeEvent }) => (actions[nativeEvent.actionName]?.work ?? onOpen)()}
          style={[
            {
              position: 'absolute',
              left: 0,
              top: 0,
              width: SIZE,
              height: SIZE,
              borderRadius: SIZE / 2,
              alignItems: 'center',
              justifyContent: 'center',
              backgroundColor: colors.card,
              shadowColor: '#000',
              shadowRadius: 12,
              shadowOffset: { width: 0, height: 6 },
              cursor: 'pointer',
            },
            look,
          ]}
        >
          <Ring fill={total > 0 ? withinOne(1 - remaining / total) : 1} isDone={isDone} />
          <BubblePicture items={items} />
          <Badge remaining={remaining} isDone={isDone} />
        </Reanimated.View>
      </GestureDetector>
    </View>
  );
}
