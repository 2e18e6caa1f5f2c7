import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  on: boolean;
  /** Names the card: a flash ends with it. */
  of?: string;
  children: ReactNode;
}

/** Lights the edge of a card for a moment, without moving it. */
export const FlashFrame = ({ on, of, children }: Props) => (
  <View style={{ borderRadius: 22, padding: 2, margin: -2 }}>
    <Flash key={of} on={on} />
    {children}
  </View>
);

function Flash({ on }: { on: boolean }) {
  const { accent } = useTheme().colors;
  const motion = useMotion();
  const opacity = useAnimatedValue(0);
  // A flash goes on when `on` is over; cards that never flash do without its view.
  const [hasFlashed, setFlashed] = useState(on);
  if (on && !hasFlashed) setFlashed(true);
  useEffect(() => {
    if (!on || !motion) return;
    opacity.setValue(1);
    Animated.timing(opacity, {
      toValue: 0,
      duration: 1400,
      delay: 250,
      easing: Easing.out(Easing.quad),
      useNativeDriver: native,
    }).start();
  }, [motion, on, opacity]);
  if (!hasFlashed) return null;
  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        { borderRadius: 22, backgroundColor: accent, opacity, pointerEvents: 'none' },
      ]}
    />
  );
}
