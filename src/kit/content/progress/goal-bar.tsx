/*
 * Draws progress as a bar that fills from the right, with rings at the milestones. A hatch covers
 * the whole track; the confirmed part lies over it from the right and the remainder from the left,
 * so what stays visible between them is the expected part. useGoal supplies the animated widths
 * and lights, while the value for screen readers comes straight from the props.
 */
import { useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { between } from '@/kit/motion/between';
import { useUITheme } from '@/kit/theme/ui-context';
import { Hatch } from './hatch';
import { useGoal } from './use-goal';

/**
 * Kept outside the component, so the default is the same array in every render.
 */
const QUARTERS = [0.25, 0.5, 0.75, 1];

interface Props {
  /** What is reached for certain, from 0 to 1. */
  confirmed: number;
  /** What is expected on top of it. */
  expected?: number;
  label: string;
  /** Read out in place of the confirmed part. */
  percent?: number;
  /** Where the milestones stand; another list needs another bar. */
  marks?: readonly number[];
  height?: number;
  /** Draws the confirmed part faintly. */
  resting?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Holds a share between 0 and 1: 1.4 becomes 1, while NaN and both infinities become 0.
 */
const fraction = (value: number) => (Number.isFinite(value) ? Math.min(1, Math.max(0, value)) : 0);

/** 100 * 0.29 is a little less than 29. */
const percentOf = (share: number) => Number((100 * share).toFixed(9));

/** The way to a goal, with milestones that light up. */
export function GoalBar({
  confirmed,
  expected = 0,
  label,
  percent,
  marks = QUARTERS,
  height = 10,
  resting = false,
  testID,
  style,
}: Props) {
  const { brand, brandSoft, line } = useUITheme();
  // Needed for the hatch alone, which is left out until the track has been measured; the other
  // parts have widths in percent.
  const [width, setWidth] = useState(0);
  const reached = fraction(confirmed);
  // The second argument is what neither part covers. With 0.5 confirmed and 0.2 expected it is
  // 0.3; an expected 0.8 is cut to the 0.5 still free and leaves 0.
  const { fill, remainder, rings } = useGoal(
    reached,
    1 - reached - Math.min(1 - reached, fraction(expected)),
    marks,
  );
  // A bar 10 high gets rings of 16 and a side padding of 8, so the rings at the ends stay inside.
  // Without rings the track takes the full width.
  const ring = rings.length > 0 ? height + 6 : 0;
  const part = (share: Animated.Value) => ({ width: between(share, '0%', '100%') });

  // The spoken percentage is rounded down, so 0.996 reads as 99 and not as a goal already reached.
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.min(100, Math.max(0, Math.floor(percent ?? percentOf(reached))))}
      testID={testID}
      style={[
        { height: Math.max(height, ring), justifyContent: 'center', paddingHorizontal: ring / 2 },
        style,
      ]}
    >
      <View
        onLayout={({ nativeEvent }) => setWidth(Math.ceil(nativeEvent.layout.width))}
        style={{ height, borderRadius: height / 2, overflow: 'hidden', backgroundColor: brandSoft }}
      >
        {width > 0 && (
          <View style={{ position: 'absolute', right: 0 }}>
            <Hatch width={width} height={height} apart={6} strokeWidth={1.4} opacity={0.7} />
          </View>
        )}
        <Animated.View style={[styles.part, { left: 0, backgroundColor: line }, part(remainder)]} />
        <Animated.View
          style={[
            styles.part,
            { right: 0, borderRadius: height / 2, overflow: 'hidden', backgroundColor: brandSoft },
            part(fill),
          ]}
        >
          <View style={{ flex: 1, backgroundColor: brand, opacity: resting ? 0.45 : 1 }} />
        </Animated.View>
      </View>
      {rings.map(({ mark, light }) => (
        <Ring key={mark} mark={mark} light={light} isReached={reached >= mark} size={ring} />
      ))}
    </View>
  );
}

interface RingProps {
  mark: number;
  light: Animated.Value;
  /**
   * Colours the border at once, while `light` fades and scales the dot within.
   */
  isReached: boolean;
  size: number;
}

/**
 * The margin makes up for the padding of the bar. At 0.25 with a size of 16 the ring moves 4 to
 * the right, which puts its centre on a quarter of the inset track.
 */
function Ring({ mark, light, isReached, size }: RingProps) {
  const { brand, gold, inkSoft, fieldLine = inkSoft, surface } = useUITheme();
  // A milestone at the goal itself is gold, those before it have the brand colour.
  const color = mark >= 1 ? gold : brand;
  const at = fraction(mark);
  // A ring of 16 holds a dot of 8, which leaves a gap of 2 inside its border of 2.
  const dot = size - 8;
  return (
    <View
      style={[
        styles.ring,
        {
          right: `${100 * at}%`,
          marginRight: -at * size, // its centre moves with the inset of the track
          width: size,
          height: size,
          borderColor: isReached ? color : fieldLine,
          borderRadius: size / 2,
          backgroundColor: surface,
        },
      ]}
    >
      <Animated.View
        style={{
          width: dot,
          height: dot,
          borderRadius: dot / 2,
          backgroundColor: color,
          opacity: light,
          transform: [{ scale: between(light, 0.8, 1) }],
        }}
      />
    </View>
  );
}

/**
 * Both parts stretch over the height of the track; where they are used, one side and a width are
 * added.
 */
const styles = StyleSheet.create({
  part: { position: 'absolute', top: 0, bottom: 0 },
  ring: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    pointerEvents: 'none',
  },
});
