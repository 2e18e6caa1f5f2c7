/*
 * Draws a short remark in a pill, with a halo behind it and a small dot before the text. A single
 * animated value from `useBreath` drives the halo's opacity and the scale of both, which keeps
 * them in step. The tone chooses the colours, and reduced motion replaces the movement with a
 * fixed value.
 */
import { useEffect, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

/**
 * The entries are names of theme colours, looked up on each render, so a note follows a change of
 * theme.
 */
const tones = {
  gold: { fill: 'goldSoft', ink: 'goldInk', glow: 'gold' },
  success: { fill: 'successSoft', ink: 'success', glow: 'success' },
  info: { fill: 'infoSoft', ink: 'info', glow: 'info' },
} as const;

export type GlowTone = keyof typeof tones;

interface Props {
  text: string;
  tone?: GlowTone;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A remark in a pill with a softly breathing halo. */
export function GlowNote({ text, tone = 'gold', style, testID }: Props) {
  const theme = useUITheme();
  // A tone that isn't in the table at run time is drawn as gold.
  const { fill, ink, glow } = tones[tone] ?? tones.gold;
  const { breath, swell } = useBreath();
  return (
    <View testID={testID} style={[{ alignSelf: 'flex-end', maxWidth: '100%', marginTop: 6 }, style]}>
      <Animated.View
        aria-hidden
        testID={testID && `${testID}-halo`}
        style={{
          position: 'absolute',
          top: -3,
          right: -3,
          bottom: -3,
          left: -3,
          borderRadius: theme.radius.sm + 3,
          backgroundColor: theme[glow],
          opacity: between(breath, 0, 0.28),
          transform: swell(0.97, 1.03),
          pointerEvents: 'none',
        }}
      />
      <View
        style={[
          rtlRow,
          {
            gap: 7,
            minHeight: 26,
            paddingVertical: 3,
            paddingHorizontal: 10,
            borderWidth: 1,
            borderColor: theme[glow],
            borderRadius: theme.radius.sm,
            backgroundColor: theme[fill],
          },
        ]}
      >
        <Animated.View
          aria-hidden
          style={{
            width: 7,
            height: 7,
            borderRadius: 3.5,
            backgroundColor: theme[glow],
            transform: swell(1, 1.3),
          }}
        />
        <T bold size={12.5} color={theme[ink]} style={{ flexShrink: 1 }}>
          {text}
        </T>
      </View>
    </View>
  );
}

/** Breathes for as long as it is shown; under reduced motion it holds a steady glow and nothing swells. */
function useBreath() {
  const still = useReduceMotion();
  const [breath] = useState(() => new Animated.Value(still ? 0.65 : 0));

  useEffect(() => {
    // Runs again when the motion setting changes while the note is shown, so the value goes to its
    // steady level or back to the start of a breath.
    breath.setValue(still ? 0.65 : 0);
    if (still) return;
    // Each round ends at 0, where the next one begins, so the loop repeats without a jump.
    const breathing = Animated.loop(
      Animated.sequence([
        glide(breath, 1, duration.breathe, ease.breathe),
        glide(breath, 0, duration.breathe, ease.breathe),
      ]),
    );
    breathing.start();
    // The loop has no end of its own; this stops it on unmount or when motion is reduced.
    return () => breathing.stop();
  }, [still, breath]);

  const swell = (from: number, to: number) => (still ? [] : [{ scale: between(breath, from, to) }]);
  return { breath, swell };
}
