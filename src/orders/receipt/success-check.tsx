/*
 * Draws a check mark in two layers, a pale disc and a green circle on it, each driven by its own
 * animated value from 0 to 1. The disc comes first and the mark springs up after it. Without
 * motion both values stand at 1, which is the finished picture.
 */
import { useEffect } from 'react';
import { Animated, Easing } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { native } from '@/kit/motion/timing';
import { Icon } from '@/ui/icons/icon';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/** A mark that springs up when something has worked. */
export function SuccessCheck({ size = 72 }: { size?: number }) {
  const { colors } = useTheme();
  const motion = useMotion();
  // Starting at 1 without motion makes the first frame complete, before the effect has run.
  const disc = useAnimatedValue(motion ? 0 : 1);
  const mark = useAnimatedValue(motion ? 0 : 1);

  useEffect(() => {
    // Also runs when motion is switched off halfway: the cleanup has stopped the animation by
    // then, and setting 1 finishes the picture.
    if (!motion) {
      disc.setValue(1);
      mark.setValue(1);
      return;
    }
    // In sequence, so the mark waits for the 200 ms of the disc.
    const play = Animated.sequence([
      glide(disc, 1, 200, Easing.out(Easing.cubic)),
      Animated.spring(mark, { toValue: 1, speed: 18, bounciness: 10, useNativeDriver: native }),
    ]);
    play.start();
    return () => play.stop();
  }, [disc, mark, motion]);

  return (
    <Animated.View
      accessible
      role="img"
      aria-label="تم بنجاح"
      style={{
        ...centred,
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: colors.successFill,
        opacity: disc,
        transform: [{ scale: between(disc, 0.6, 1) }],
      }}
    >
      <Animated.View
        style={{
          ...centred,
          width: size * 0.62,
          height: size * 0.62,
          borderRadius: size * 0.31,
          backgroundColor: colors.green,
          opacity: mark,
          transform: [{ scale: between(mark, 0.4, 1) }],
        }}
      >
        <Icon name="check" size={size * 0.36} color={colors.card} />
      </Animated.View>
    </Animated.View>
  );
}
