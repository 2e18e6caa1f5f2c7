/*
 * Shows the captain's note and planned time on one line, in warning colours when the plan is late.
 * planBadge makes the text and the lateness from the order; with onPress the badge is a button,
 * without it a plain view. usePulse watches the text and supplies the scale of a short spring, so
 * the animated wrapper is used only after the text has changed once.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, View, type ViewStyle } from 'react-native';
import { planBadge } from '@/domain/lenses/plan-badge';
import type { Order } from '@/domain/records/order';
import { native } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  order: Pick<Order, 'captain_note' | 'captain_eta'>;
  /** Lateness counts from here; the present unless given. */
  now?: number;
  onPress?: () => void;
}

const shape = {
  ...rtlRow,
  gap: 6,
  minHeight: 28,
  paddingHorizontal: 10,
  borderRadius: 12,
} as const satisfies ViewStyle;

/** At the right edge, no wider than its text. */
const place = { alignSelf: 'flex-end', maxWidth: '100%' } as const satisfies ViewStyle;

/** The captain's own note and planned time of an order, and how late that is. */
export function PlanBadge({ order, now, onPress }: Props) {
  const { colors } = useTheme();
  const plan = planBadge(order, now);
  // Has to run before the early return below, since React needs the same hooks in each render. No
  // plan counts as an empty text, so a plan that is added later pulses too.
  const scale = usePulse(plan?.text ?? '');
  if (!plan) return null;
  const ink = plan.late ? colors.warning : colors.primary;
  const look = [shape, { backgroundColor: plan.late ? colors.warningFill : colors.soft }];
  const content = (
    <>
      <Icon name={order.captain_eta ? 'hourglass' : 'note'} size={14} color={ink} />
      <Text numberOfLines={1} style={{ flexShrink: 1, fontSize: 13, fontWeight: '700', color: ink }}>
        {plan.text}
      </Text>
      {plan.late !== '' && <Text style={{ fontSize: 12, color: ink }}>{plan.late}</Text>}
    </>
  );
  const badge = onPress ? (
    <Pressable
      role="button"
      aria-label={`خطتك: ${plan.text}${plan.late && `، ${plan.late}`}. تعديل`}
      testID="plan-badge"
      hitSlop={8}
      onPress={onPress}
      style={look}
    >
      {content}
    </Pressable>
  ) : (
    <View testID="plan-badge" style={look}>
      {content}
    </View>
  );
  if (!scale) return <View style={place}>{badge}</View>;
  return <Animated.View style={[place, { transform: [{ scale }] }]}>{badge}</Animated.View>;
}

/** A scale that pulses at each change of the text; null as long as it has never changed. */
function usePulse(text: string): Animated.Value | null {
  const motion = useMotion();
  // Holds the last text the effect has dealt with. It is a ref because updating it must not cause
  // another render.
  const shown = useRef(text);
  const [first] = useState(text);
  const [scale, setScale] = useState<Animated.Value | null>(null);
  // Set while rendering, so React renders again at once and the effect below finds the scale in
  // place for this same change. The test for a missing scale keeps it to one time and prevents a
  // render loop.
  if (text !== first && !scale) setScale(new Animated.Value(1));

  useEffect(() => {
    if (!scale || shown.current === text) return;
    // Noted even when motion is off. Otherwise switching motion on later would run the effect
    // again and pulse for an old change.
    shown.current = text;
    if (!motion) return;
    scale.setValue(0.85);
    Animated.spring(scale, { toValue: 1, speed: 16, bounciness: 10, useNativeDriver: native }).start();
  }, [scale, text, motion]);

  return scale;
}
