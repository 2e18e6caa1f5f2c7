import { Animated, View } from 'react-native';
import type { ShippingStage } from '@/domain/records/shipping';
import { ease } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { useFollower } from '@/ui/motion/use-follower';
import { useTheme } from '@/ui/theme/use-theme';
import { isResting, isWarningStage, segmentHalf, segmentsFilled } from './badge-rules';

interface Props {
  stage: ShippingStage;
  /** The stage that the badge still names. */
  shown: ShippingStage;
  height: number;
}

function inkOf({ stage, shown }: Props) {
  if (stage === 'delivered_by_carrier' && isResting(shown)) return 'green';
  if (isWarningStage(stage)) return 'warning';
  return stage === 'return_received' || stage === 'reassigned' ? 'muted' : 'primary';
}

/** How far the parcel has come, in five segments from the right. */
export function JourneyBar(props: Props) {
  const { colors } = useTheme();
  const { stage, height } = props;
  const ink = colors[inkOf(props)];
  const half = segmentHalf(stage);
  const [first, ...others] = segmentsFilled(stage).map(Number);
  return (
    <View aria-hidden style={{ ...rtlRow, gap: 3 }}>
      {[half ? 0.5 : first, ...others].map((filled = 0, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the segments never change places
        <Segment key={index} filled={filled} delay={index * 60} height={height} ink={ink} />
      ))}
    </View>
  );
}

interface SegmentProps {
  filled: number;
  delay: number;
  height: number;
  ink: string;
}

function Segment({ filled, delay, height, ink }: SegmentProps) {
  const { colors } = useTheme();
  const fill = useFollower(filled, { duration: shippingMotion.journey, easing: ease.inOut, delay });
  const track = { flex: 1, height, borderRadius: height / 2, backgroundColor: colors.border } as const;
  // At rest most are full or empty, and need no bar of their own.
  if (!fill && Number.isInteger(filled)) {
    return <View style={[track, filled === 1 && { backgroundColor: ink }]} />;
  }
  const bar = { height, borderRadius: height / 2, backgroundColor: ink, transformOrigin: 'right' };
  return (
    <View style={[track, { overflow: 'hidden' }]}>
      <Animated.View style={[bar, { transform: [{ scaleX: fill ?? filled }] }]} />
    </View>
  );
}
