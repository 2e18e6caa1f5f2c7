/*
 * Sizes a formatted amount to fit one line and lets a changed value fade and rise into place. The
 * size is estimated from the characters of the text, the window and the text scale, without
 * waiting for a layout. Shrinking by the platform stays on as a second guard where the estimate is
 * too generous.
 */
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, type TextStyle, useWindowDimensions } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { landing, peerMotion, useForegroundMotion } from './peer-motion';

interface PeerAmountProps {
  value: number;
  format: (value: number) => string;
  style?: TextStyle;
}

/** How wide a text runs, measured in its font size. */
const widthOf = (text: string): number =>
  [...text].reduce((width, letter) => {
    if (/[\d\u0660-\u0669\u06f0-\u06f9]/.test(letter)) return width + 0.6;
    return width + (/[,.٬٫\s]/.test(letter) ? 0.28 : 0.7);
  }, 0);

/** The largest size, up to `base`, at which a text stands on one line of a sheet. */
export function amountSize(text: string, base: number, window: { width: number; scale: number }): number {
  // The floor of 80 keeps the room positive in a narrow window or at a large scale.
  const room = Math.max(80, Math.min(window.width - 96, 664) - 8 - 41.6 * window.scale);
  // Divides by the scale because the result is a size before scaling. For "1,250.5" the width is 5
  // × 0.6 + 2 × 0.28 = 3.56; in a window 390 wide at scale 2 the room is 202.8, so a base of 34
  // becomes about 28.5. At scale 1 it stays 34. The lower bound of 1 avoids dividing by zero for
  // an empty text.
  return Math.min(base, room / Math.max(1, widthOf(text)) / window.scale);
}

/** An amount on one line, as large as it can be; a new one settles into its place. */
export function PeerAmount({ value, format, style }: PeerAmountProps) {
  const { motion } = useForegroundMotion();
  const textScale = useTextScale();
  const { width, fontScale = 1 } = useWindowDimensions();
  const settled = useAnimatedValue(1);
  // Starts as the first value, so an amount doesn't animate when it first appears.
  const last = useRef(value);

  useEffect(() => {
    const isNew = last.current !== value;
    last.current = value;
    // A run caused by `motion` alone isn't new and goes straight to the end, so an amount never
    // stays half faded.
    settled.setValue(isNew && motion ? 0 : 1);
    if (!isNew || !motion) return;
    const settling = glide(settled, 1, peerMotion.amount, landing);
    settling.start();
    return () => settling.stop();
  }, [value, motion, settled]);

  const text = format(value);
  // The style sets the upper limit only; the computed size comes last in the style list and wins.
  const base = StyleSheet.flatten(style)?.fontSize ?? 34;
  const fontSize = amountSize(text, base, { width, scale: textScale * fontScale });
  return (
    <Animated.View
      style={{ opacity: between(settled, 0.72, 1), transform: [{ translateY: between(settled, 3, 0) }] }}
    >
      <Text
        aria-label={text}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.5}
        ellipsizeMode="clip"
        style={[
          { fontWeight: '700', fontVariant: ['tabular-nums'], textAlign: 'right' },
          style,
          { fontSize },
        ]}
      >
        {text}
      </Text>
    </Animated.View>
  );
}
