/*
 * Draws the parcel's journey as five segments that fill from the right. While the stage is the one
 * first seen, the segments are plain views; from the first change on, each gets an animated fill
 * that starts from the old level. A new `of` resets this, so one parcel's bar does not run on into
 * another's.
 */
import { useState } from 'react';
import { Animated, View, type ViewStyle } from 'react-native';
import type { ShippingStage } from '@/domain/records/shipping';
import { ease } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { useFollower } from '@/ui/motion/use-follower';
import { useTheme } from '@/ui/theme/use-theme';
import { isResting, isWarningStage, segmentHalf, segmentsFilled } from './badge-rules';

interface Props {
  /** Tells the parcel from the one before it. */
  of?: number;
  stage: ShippingStage;
  /** The stage that the badge still names. */
  shown: ShippingStage;
  height: number;
}

/**
 * Green waits for the badge's text: while `shown` still names an earlier stage such as
 * `in_transit`, a delivered parcel keeps the primary colour.
 */
function inkOf({ stage, shown }: Props) {
  if (stage === 'delivered_by_carrier' && isResting(shown)) return 'green';
  if (isWarningStage(stage)) return 'warning';
  return stage === 'return_received' || stage === 'reassigned' ? 'muted' : 'primary';
}

/** From 0, empty, to 1, full. */
const fillsOf = (stage: ShippingStage): number[] =>
  segmentsFilled(stage).map((isFilled, index) =>
    index === 0 && segmentHalf(stage) ? 0.5 : Number(isFilled),
  );

/** How far the parcel has come, in five segments from the right. */
export function JourneyBar(props: Props) {
  const { colors } = useTheme();
  const { of, stage, height } = props;
  // Remembers the stage the bar started with; `moves` stays true after a change, even if the stage
  // goes back.
  const [first, setFirst] = useState({ of, stage, moves: false });
  // Set while rendering, so React renders again before old segments reach the screen. The
  // conditions turn false after the update, which prevents an endless loop.
  if (first.of !== of) setFirst({ of, stage, moves: false });
  else if (first.stage !== stage && !first.moves) setFirst({ ...first, moves: true });

  const ink = colors[inkOf(props)];
  const rounded = { height, borderRadius: height / 2 };
  const track = { ...rounded, flex: 1, backgroundColor: colors.border, overflow: 'hidden' } as const;
  // Scaling from the right edge makes the bar grow leftwards.
  const bar = { ...rounded, backgroundColor: ink, transformOrigin: 'right' };
  const before = fillsOf(first.stage);
  // A full segment at rest is coloured on the track itself. Once fills move, the track returns to
  // the border colour, or a shrinking fill would not be seen. The delays run from 0 to 240 ms, one
  // segment after another.
  return (
    <View aria-hidden style={{ ...rtlRow, gap: 3 }}>
      {fillsOf(stage).map((filled, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the segments never change places
          key={index}
          style={!first.moves && filled === 1 ? { ...track, backgroundColor: ink } : track}
        >
          {first.moves ? (
            <Fill from={before[index]} to={filled} delay={index * 60} style={bar} />
          ) : (
            // Most are full or empty, and need no bar of their own.
            filled === 0.5 && <View style={[bar, { transform: [{ scaleX: filled }] }]} />
          )}
        </View>
      ))}
    </View>
  );
}

interface FillProps {
  from: number | undefined;
  to: number;
  delay: number;
  style: ViewStyle;
}

function Fill({ from, to, delay, style }: FillProps) {
  // `from` is the level before the first change. If the follower gives no value, the bar stands at
  // its target.
  const fill = useFollower(to, { duration: shippingMotion.journey, easing: ease.inOut, delay, from });
  return <Animated.View style={[style, { transform: [{ scaleX: fill ?? to }] }]} />;
}
