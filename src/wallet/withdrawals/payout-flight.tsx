/*
 * Moves a pill with the paid amount across the screen, driven by a single progress value from 0 to
 * 1. Position and scale are all derived from that value, so they cannot drift apart. When the
 * animation ends it calls `onEnd`, on which the payout waits before it goes on.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated, Easing, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';

/** From the upper left corner of the screen. */
interface Point {
  /**
   * Measured from the left edge of the screen view, because the pill is placed at left 0 and moved
   * from there.
   */
  x: number;
  y: number;
}

export interface Flight {
  text: string;
  from: Point;
  to: Point;
  onEnd: () => void;
}

/** A paid amount on its way from its card to the custody button. */
export function PayoutFlight({ text, from, to, onEnd }: Flight) {
  const { colors } = useTheme();
  const progress = useAnimatedValue(0);
  // Lets the effect call the newest `onEnd` without depending on it; as a dependency, a new
  // callback would start the flight again.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const fly = glide(progress, 1, 650, Easing.inOut(Easing.cubic));
    fly.start(() => end());
    return () => fly.stop();
  }, [progress]);

  // Adds a middle stop at `at`. With from.y 400 and to.y 700, the pill is at 340 when progress is
  // 0.45 and then comes down to 700.
  const through = (at: number, ...outputRange: [number, number, number]) =>
    progress.interpolate({ inputRange: [0, at, 1], outputRange });
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{
        position: 'absolute',
        left: 0,
        top: 0,
        pointerEvents: 'none',
        transform: [
          { translateX: between(progress, from.x, to.x) },
          { translateY: through(0.45, from.y, from.y - 60, to.y) },
          { scale: through(0.4, 1, 1.08, 0.55) },
        ],
      }}
    >
      <View
        style={[
          rtlRow,
          { gap: 8, minHeight: 40, paddingHorizontal: 16, borderRadius: 20, backgroundColor: colors.accent },
        ]}
      >
        <Icon name="cash" size={20} color={colors.onAccent} />
        <Text
          testID="payout-flight"
          numberOfLines={1}
          style={{ fontWeight: '700', fontVariant: ['tabular-nums'], color: colors.onAccent }}
        >
          {text}
        </Text>
      </View>
    </Animated.View>
  );
}
