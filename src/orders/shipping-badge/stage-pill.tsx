/*
 * Draws the pill for one shipping stage, a glyph beside a label. The stage selects the label, tone
 * and glyph, while the spec and `dense` set the sizes. Foreground state, visibility and the motion
 * setting decide how much the glyph moves. The transition is not kept here: the caller passes in
 * the style and the leaving flag that useStageSwap returns.
 */
import { Animated, View } from 'react-native';
import type { ShippingStage } from '@/domain/records/shipping';
import { shippingStages } from '@/domain/shipping/stages';
import { rtlRow } from '@/kit/text/layout';
import { useForeground } from '@/ui/hooks/use-foreground';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { type BadgeSpec, badgeLabel, glyphFor } from './badge-rules';
import { useLoopSlot } from './use-loop-slot';
import type { useStageSwap } from './use-stage-swap';

interface Props {
  stage: ShippingStage;
  /** How the pill comes and goes; null while it never has. */
  style: ReturnType<typeof useStageSwap>['style'];
  /** Another stage is about to take its place. */
  leaving: boolean;
  spec: BadgeSpec;
  dense: boolean;
  visible: boolean;
  waybill?: string | null;
  company?: string | null;
}

/** The stage's name with its moving picture. */
export function StagePill({ stage, style, leaving, spec, dense, visible, waybill, company }: Props) {
  const { colors } = useTheme();
  const motion = useMotion();
  const playing = useForeground() && visible;
  // A slot is wanted only while all of these hold, so a badge that is hidden or changes stage
  // gives its slot back to the shared pool.
  const looping = useLoopSlot(playing && motion && stage === 'in_transit');
  const { label, tone } = shippingStages[stage];
  const { ink, fill } = toneColors(colors, tone);
  const height = dense ? 26 : 30;
  const shape = {
    ...rtlRow,
    gap: 6,
    flexShrink: 1,
    minHeight: height,
    paddingHorizontal: 10,
    borderRadius: height / 2,
    backgroundColor: fill,
  } as const;
  // The key gives each stage a glyph of its own, so no animation state carries over from the stage
  // before.
  const content = (
    <>
      <ShippingGlyph
        key={stage}
        name={glyphFor(stage)}
        size={spec.glyph}
        color={ink}
        play={playing && !leaving}
        loop={looping}
      />
      <Text
        numberOfLines={spec.labelLines}
        style={{ flexShrink: 1, fontSize: dense ? 12 : 13, fontWeight: '700', color: ink }}
      >
        {label}
      </Text>
    </>
  );
  const spoken = {
    accessible: true,
    'aria-label': badgeLabel(label, waybill, company),
    'aria-live': 'polite',
  } as const;
  // Until a first swap there is nothing to animate and a plain View is enough. The two branches
  // differ in element type, so React mounts the content anew when a style first appears.
  if (!style) {
    return (
      <View {...spoken} style={shape}>
        {content}
      </View>
    );
  }
  return (
    <Animated.View {...spoken} style={[shape, style]}>
      {content}
    </Animated.View>
  );
}
