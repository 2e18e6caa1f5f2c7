/*
 * Draws the club's word mark beside a still logo, scaled from one size, with an entrance for the
 * word Plus. The module's hasPlayed flag is shared by the marks: each reads it once at mount, and
 * the one that plays sets it.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { AnimatedLogo } from '@/kit/logo/animated-logo';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { rtlRow } from '@/kit/text/layout';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/** The mark makes its entrance once in a run of the application. */
let hasPlayed = false;

/** The club's word mark. */
export function PlusMark({ size = 30, inverse = false }: { size?: number; inverse?: boolean }) {
  const { colors } = useTheme();
  const motion = useMotion();
  // Fixed at mount. If it followed the flag, the next render would turn it false, and the effect's
  // cleanup would stop the entrance halfway.
  const [plays] = useState(() => motion && !hasPlayed);
  // Starts at 1 when nothing plays, so the word is visible at once.
  const shown = useAnimatedValue(plays ? 0 : 1);
  useEffect(() => {
    if (!plays) return;
    hasPlayed = true;
    const enter = Animated.sequence([Animated.delay(140), glide(shown, 1, 240)]);
    enter.start();
    return () => enter.stop();
  }, [plays, shown]);

  // Rounds to whole units: at size 30, 0.36 gives 11 and 0.42 gives 13.
  const part = (share: number) => Math.round(share * size);
  const word = { fontFamily: 'sans-serif', fontWeight: '700', textAlign: 'right' } as const;
  // The words are hidden from screen readers because the outer view already names the mark. Font
  // scaling is off so that they keep their proportion to the logo.
  return (
    <View accessible role="img" aria-label="Olvessa Plus" style={[rtlRow, { gap: part(0.3) }]}>
      <AnimatedLogo size={size} active={false} label="" />
      <View aria-hidden importantForAccessibility="no-hide-descendants" style={{ alignItems: 'flex-end' }}>
        <Animated.Text
          allowFontScaling={false}
          style={[
            word,
            {
              fontSize: part(0.36),
              lineHeight: part(0.42),
              letterSpacing: 0.04 * size,
              marginBottom: -part(0.04),
              color: inverse ? colors.accent : colors.primary,
              opacity: shown,
              transform: [{ translateY: between(shown, 4, 0) }],
            },
          ]}
        >
          Plus
        </Animated.Text>
        <Animated.Text
          allowFontScaling={false}
          style={[
            word,
            {
              fontSize: part(0.58),
              lineHeight: part(0.7),
              letterSpacing: -0.018 * size,
              color: inverse ? '#FFFFFF' : colors.text,
            },
          ]}
        >
          Olvessa
        </Animated.Text>
      </View>
    </View>
  );
}
