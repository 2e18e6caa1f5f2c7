/*
 * Shows what a newly chosen payment method does to the order's money, in a box that fades in while
 * it moves up by 6. The fee decides the colors, and one animated value drives both opacity and
 * position.
 */
import { useEffect } from 'react';
import { Animated } from 'react-native';
import type { PaymentMethodChange } from '@/domain/shipping/payment-method';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { AmountChange } from './amount-changes';

const toneOf = (fee: PaymentMethodChange['fee']) => {
  // An added fee warns, any other fee value such as `removed` counts as good news, and no fee
  // change stays neutral.
  if (fee === 'added') return 'warning';
  return fee ? 'success' : 'info';
};

/** What the chosen method does to the order's money. */
export function ChangeSummary({ change }: { change: PaymentMethodChange }) {
  const { colors, s } = useTheme();
  const motion = useMotion();
  // Without motion it starts at its end value, so the box is visible from the first frame.
  const entrance = useAnimatedValue(motion ? 0 : 1);
  const { ink, fill } = toneColors(colors, toneOf(change.fee));

  useEffect(() => {
    // `change` is not a dependency, so new figures replace the old ones in a mounted box without a
    // second entrance. If the motion setting changes, the old run is stopped first.
    const enter = glide(entrance, 1, motion ? 200 : 0);
    enter.start();
    return () => enter.stop();
  }, [entrance, motion]);

  return (
    <Animated.View
      testID="method-change-summary"
      style={{
        gap: 6,
        padding: 12,
        borderRadius: 14,
        backgroundColor: fill,
        opacity: entrance,
        transform: [{ translateY: between(entrance, 6, 0) }],
      }}
    >
      <Text style={{ fontWeight: '700', color: ink }}>{change.headline}</Text>
      <AmountChange rows={change.rows} />
      {change.reconfirm && <Text style={s.muted}>{change.reconfirm}</Text>}
    </Animated.View>
  );
}
