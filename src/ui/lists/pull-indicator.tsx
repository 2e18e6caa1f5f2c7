/*
 * Draws the round refresh icon above a pulled list. A shared offset, owned by the caller, drives
 * everything before a refresh: the disc's opacity and height, and how far the icon is wound. Once
 * refreshing is on, the icon leaves the offset and follows a turn of its own. Both styles read
 * shared values in worklets, so a moving finger needs no render.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  Extrapolation,
  interpolate,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { shadow } from '@/kit/theme/shadow';
import { Icon } from '@/ui/icons/icon';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { HELD_AT, TRIGGER } from './pull-rules';

/**
 * One turn runs at an even speed, so the end of one joins the start of the next without a jolt.
 * Whether to spin at all is settled by useMotion.
 */
const turn = { duration: 800, easing: Easing.linear, reduceMotion: ReduceMotion.Never };

interface Props {
  /** How far the list is pulled. */
  offset: SharedValue<number>;
  refreshing: boolean;
  isHeld: boolean;
}

export function PullIndicator({ offset, refreshing, isHeld }: Props) {
  const { colors } = useTheme();
  // With motion off the effect starts nothing, spin stays 0 and the icon stands upright during a
  // refresh.
  const spins = useMotion() && refreshing;
  const spin = useSharedValue(0);

  useEffect(() => {
    if (!spins) return;
    spin.set(withRepeat(withTiming(1, turn), -1, false, undefined, ReduceMotion.Never));
    // An endless repeat has to be cancelled by hand; going back to 0 lets the next refresh start
    // from a whole turn.
    return () => {
      cancelAnimation(spin);
      spin.set(0);
    };
  }, [spin, spins]);

  const disc = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, 20, 40], [0, 0.4, 1], Extrapolation.CLAMP),
    transform: [
      { translateY: interpolate(offset.get(), [0, HELD_AT, 120], [-36, 10, 30], Extrapolation.CLAMP) },
    ],
  }));
  const icon = useAnimatedStyle(() => {
    // Half the trigger distance, 32, winds the icon to 135 degrees; from 64 on it stays at 270,
    // which shows that a release will refresh.
    const wound = interpolate(offset.get(), [0, TRIGGER], [0, 270], Extrapolation.CLAMP);
    return { transform: [{ rotate: `${refreshing ? 360 * spin.get() : wound}deg` }] };
  });

  return (
    <View
      style={{ position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' }}
    >
      <Animated.View
        accessible={isHeld}
        aria-live="polite"
        aria-label={isHeld ? 'جارٍ التحديث' : undefined}
        testID="pull-indicator"
        style={[
          {
            width: 40,
            height: 40,
            alignItems: 'center',
            justifyContent: 'center',
            borderWidth: 1,
            borderColor: colors.border,
            borderRadius: 20,
            backgroundColor: colors.card,
          },
          shadow({ color: colors.navy, opacity: 0.12, blur: 12, drop: 4, elevation: 3 }),
          disc,
        ]}
      >
        <Animated.View style={icon}>
          <Icon name="refresh" size={20} color={colors.action} />
        </Animated.View>
      </Animated.View>
    </View>
  );
}
