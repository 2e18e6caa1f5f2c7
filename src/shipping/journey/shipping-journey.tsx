/*
 * Draws a parcel's way as a bar with five points, filled from right to left. The stage gives the
 * current point, the tone and whether the parcel is coming back; useJourneyMotion turns the same
 * stage into the animated values that the fill, the points, the check marks and the return arch
 * read. The bar's width has to be measured first, because fill and arch are computed from it.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import Svg from 'react-native-svg';
import type { ShippingStage } from '@/domain/records/shipping';
import { isReturnPath, journeyLabels, journeyPoint, journeyTone, stageLook } from '@/domain/shipping/stages';
import { DrawnPath } from '@/kit/motion/drawn-stroke';
import { rtlRow } from '@/kit/text/layout';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { endLabel } from './journey-rules';
import { type JourneyMotion, useJourneyMotion } from './use-journey-motion';

interface ShippingJourneyProps {
  stage: ShippingStage;
  /**
   * Thinner bar and smaller points, without labels, check marks or arch; changes of stage are not
   * announced live either.
   */
  compact?: boolean;
  /** Fills itself when it is first shown. */
  animate?: boolean;
  testID?: string;
}

/** Where the way back leaves the bar, and the point that it passes over. */
const TURN = 2;
/**
 * On a return this point stays hollow and its label is dimmed, even when the parcel has got to the
 * point after it.
 */
const MISSED = 3;

/**
 * Point 0 sits at the right end and each next one a quarter of the track further left, so point 3
 * is placed at 75%.
 */
const points = [0, 1, 2, 3, 4] as const;

/** The way of a parcel in five points, from the right; one that comes back arches over the customer. */
export function ShippingJourney({
  stage,
  compact = false,
  animate = true,
  testID = 'shipping-journey',
}: ShippingJourneyProps) {
  const { colors } = useTheme();
  // Zero until the first layout. Up to then the fill maps to no width at all and the arch is held
  // back.
  const [width, setWidth] = useState(0);
  const motion = useJourneyMotion(stage, animate);
  // Counts from 0, while the spoken label counts from 1: point 2 is read as 3 of 5.
  const current = journeyPoint(stage);
  const returns = isReturnPath(stage);
  const { ink } = toneColors(colors, journeyTone(stage));
  const returnInk = toneColors(colors, 'warning').ink;
  // On a return the points from TURN on take the warning ink and those before it keep the ink of
  // the stage, so the colour changes where the arch leaves the bar.
  const inkAt = (point: number) => (returns && point >= TURN ? returnInk : ink);
  // The arch rises above the bar, so this also adds the padding at the top that makes room for it.
  const hasCurve = returns && !compact;
  const track = compact ? 4 : 6;
  const size = compact ? 8 : 12;

  return (
    <View
      accessible
      testID={testID}
      role="progressbar"
      aria-label={`مسار الشحنة: ${stageLook(stage).label}، النقطة ${current + 1} من 5`}
      aria-valuemin={0}
      aria-valuemax={4}
      aria-valuenow={current}
      aria-live={compact ? undefined : 'polite'}
      style={{ gap: 6, paddingTop: hasCurve ? 14 : 0 }}
    >
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={{ height: size, marginHorizontal: '10%', justifyContent: 'center' }}
      >
        {hasCurve && width > 0 && <ReturnCurve width={width} ink={returnInk} drawn={motion.curve} />}
        <View style={{ height: track, borderRadius: track / 2, backgroundColor: colors.border }}>
          <Animated.View
            style={{
              position: 'absolute',
              right: 0,
              width: motion.fill.interpolate({
                inputRange: [0, 4],
                outputRange: [0, width],
                extrapolate: 'clamp',
              }),
              height: track,
              borderRadius: track / 2,
              backgroundColor: ink,
            }}
          />
        </View>
        {points.map((point) => (
          <JourneyPoint
            key={point}
            place={`${point * 25}%`}
            size={size}
            ink={point > current || (returns && point === MISSED) ? null : inkAt(point)}
            pop={point === current ? motion.pop : undefined}
            mark={compact || point >= current ? undefined : motion.marks[point]}
          />
        ))}
      </View>
      {!compact && (
        <View aria-hidden importantForAccessibility="no-hide-descendants" style={rtlRow}>
          {points.map((point) => (
            <Text
              key={point}
              numberOfLines={2}
              style={{
                flex: 1,
                alignSelf: 'flex-start',
                fontSize: 12,
                lineHeight: 20,
                textAlign: 'center',
                fontWeight: point === current ? '700' : '400',
                color: point === current ? inkAt(point) : colors.muted,
                opacity: returns && point === MISSED ? 0.55 : 1,
              }}
            >
              {point === 4 ? endLabel(stage) : journeyLabels[point]}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

interface ReturnCurveProps {
  width: number;
  ink: string;
  /**
   * The drawn share of the arch, from 0 to 1: curveProgress sets 0.5 once the return has started
   * and 1 when it is received.
   */
  drawn: Animated.Value;
}

/**
 * The arch runs from the middle of the track, where TURN lies, to its left end at point 4; a
 * change of TURN needs a change of the path. For a width of 200 it goes from (100, 14) to (0, 14)
 * around the control point (50, -2), so its top is at y = 6, inside the height of 16. The length
 * is an estimate, 1.25 × 200 / 2 = 125, and never below 1.
 */
const ReturnCurve = ({ width, ink, drawn }: ReturnCurveProps) => (
  <Svg width={width} height={16} style={{ position: 'absolute', left: 0, bottom: '50%' }}>
    <DrawnPath
      d={`M${width / 2} 14Q${width / 4} -2 0 14`}
      length={Math.max(1, (1.25 * width) / 2)}
      drawn={drawn}
      stroke={ink}
      strokeWidth={2.2}
      strokeLinecap="round"
    />
  </Svg>
);

interface JourneyPointProps {
  /** From the right end of the track. */
  place: `${number}%`;
  size: number;
  /** Null while the parcel has not been there. */
  ink: string | null;
  /**
   * Given to the current point alone; the others are not scaled.
   */
  pop?: JourneyMotion['pop'];
  /**
   * Given to points before the current one, in the full form only. Those are 0 to 3 at most, which
   * matches the four marks that the hook creates.
   */
  mark?: Animated.Value;
}

/**
 * `right` puts the point's right edge on its place, and the negative margin of half its size then
 * centres it there: 6 for a size of 12. Without ink it is a hollow ring. The check mark needs ink
 * as well, so the missed point shows none even when it is given a mark. The mark measures `size -
 * 4`, the room that a border of 2 leaves inside.
 */
function JourneyPoint({ place, size, ink, pop, mark }: JourneyPointProps) {
  const { colors } = useTheme();
  return (
    <Animated.View
      style={{
        position: 'absolute',
        right: place,
        width: size,
        height: size,
        marginRight: -size / 2,
        borderWidth: 2,
        borderRadius: size / 2,
        borderColor: ink ?? colors.border,
        backgroundColor: ink ?? colors.card,
        transform: pop && [{ scale: pop }],
      }}
    >
      {mark && ink && (
        <Svg width={size - 4} height={size - 4} viewBox="0 0 10 10">
          <DrawnPath
            d="M2.4 5.2 4.4 7.2 7.8 3"
            length={9}
            drawn={mark}
            stroke={colors.dark ? colors.card : '#fff'}
            strokeWidth={1.6}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      )}
    </Animated.View>
  );
}
