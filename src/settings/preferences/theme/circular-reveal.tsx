import { useEffect, useEffectEvent } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useBack } from '@/platform/back';
import { foreground } from '@/platform/foreground';
import { Portal } from '@/ui/portal/portal';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';

const GROWTH = 420;
const FADE = { duration: 220, delay: 80 };

export interface RevealTarget {
  /** The circle's centre in the window. */
  x: number;
  y: number;
  color: string;
}

interface CircularRevealProps {
  at: RevealTarget | null;
  /** The circle covers the window. */
  onCovered: () => void;
  /** It has faded away. */
  onDone: () => void;
}

/** From the centre to the farthest corner, and a little beyond. */
const radiusOf = ({ x, y }: Pick<RevealTarget, 'x' | 'y'>, window: { width: number; height: number }) =>
  Math.ceil(Math.hypot(Math.max(x, window.width - x), Math.max(y, window.height - y))) + 8;

/** A circle that grows from a place until it covers the window, and fades from what has changed beneath it. */
export function CircularReveal({ at, onCovered, onDone }: CircularRevealProps) {
  const growth = useAnimatedValue(0);
  const opacity = useAnimatedValue(1);
  const tellCovered = useEffectEvent(onCovered);
  const tellDone = useEffectEvent(onDone);

  useEffect(() => {
    if (!at) return;
    let isPresent = true;
    growth.setValue(0);
    opacity.setValue(1);
    const fade = Animated.timing(opacity, { ...FADE, toValue: 0, useNativeDriver: native });
    const grow = Animated.timing(growth, {
      toValue: 1,
      duration: GROWTH,
      easing: Easing.inOut(Easing.cubic),
      useNativeDriver: native,
    });
    // Whatever waits for the circle must not wait for ever: an animation that is cut short counts as over.
    grow.start(() => {
      tellCovered();
      if (isPresent) fade.start(() => tellDone());
      else tellDone();
    });
    // In the background nothing moves, and the phone may end the application there.
    const stopListening = foreground.onChange(() => grow.stop());
    return () => {
      isPresent = false;
      stopListening();
      grow.stop();
      fade.stop();
    };
  }, [at, growth, opacity]);

  return at && <Circle at={at} growth={growth} opacity={opacity} />;
}

interface CircleProps {
  at: RevealTarget;
  growth: Animated.Value;
  opacity: Animated.Value;
}

/** Keeps touches and the back button from the screen below: what was pressed there now would be lost. */
function Circle({ at, growth, opacity }: CircleProps) {
  const radius = radiusOf(at, useWindowDimensions());
  useBack('menu', () => true);
  return (
    <Portal>
      <View testID="theme-reveal" style={StyleSheet.absoluteFill}>
        <Animated.View style={[StyleSheet.absoluteFill, { opacity, overflow: 'hidden' }]}>
          <Animated.View
            style={{
              position: 'absolute',
              left: at.x - radius,
              top: at.y - radius,
              width: 2 * radius,
              height: 2 * radius,
              borderRadius: radius,
              backgroundColor: at.color,
              transform: [{ scale: growth.interpolate({ inputRange: [0, 1], outputRange: [0.01, 1] }) }],
            }}
          />
        </Animated.View>
      </View>
    </Portal>
  );
}
