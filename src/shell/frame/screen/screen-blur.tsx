/*
 * Lays a blur that takes no touches between header and tab bar while the settled screen differs
 * from the current one. A new screen makes the two differ in the same render, and a timer of FADE
 * makes them equal again.
 */
import { BlurView } from 'expo-blur';
import { type RefObject, useEffect, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Insets } from '@/contract/host';
import type { ScreenKey } from '@/domain/screen-key';
import { FADE, useScreenBlur } from '@/shell/host/motion/use-screen-blur';

interface Props {
  screen: ScreenKey;
  target: RefObject<View | null>;
  insets: Insets;
}

/** Covers the change from one screen to the next for a moment. Between changes nothing is blurred at all. */
export function ScreenBlur({ screen, target, insets }: Props) {
  const opacity = useScreenBlur(screen, true);
  const [settled, setSettled] = useState(screen);

  useEffect(() => {
    // Another change within FADE clears this timer and starts a new one. Going from A to B and
    // back to A in that time ends the blur at once, since A is still the settled screen.
    const timer = setTimeout(() => setSettled(screen), FADE);
    return () => clearTimeout(timer);
  }, [screen]);

  if (settled === screen) return null;
  return (
    <Animated.View
      style={{
        position: 'absolute',
        top: insets.top + 90,
        bottom: insets.bottom + 70,
        left: 0,
        right: 0,
        pointerEvents: 'none',
        opacity,
      }}
    >
      <BlurView
        intensity={20}
        blurTarget={target}
        blurMethod="dimezisBlurViewSdk31Plus"
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}
