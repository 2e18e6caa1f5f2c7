import { Animated, StyleSheet, View } from 'react-native';
import { between } from './between';

interface Props {
  /** From `useFlow`. */
  flow: Animated.Value;
  moving: boolean;
  /** The way that the dots go together. */
  length: number;
  /** 1 to the right or downward, -1 back. */
  toward?: 1 | -1;
  axis?: 'x' | 'y';
  color: string;
  size?: number;
  /** From dot to dot, at rest and on the move. */
  apart?: { resting: number; moving: number };
}

/** Three dots on their way from one thing to another; one after the other lights up. */
export function Dots({
  flow,
  moving,
  length,
  toward = 1,
  axis = 'x',
  color,
  size = 6,
  apart = { resting: 10, moving: 9 },
}: Props) {
  const shift = (way: number | Animated.AnimatedInterpolation<number>) =>
    axis === 'x' ? { translateX: way } : { translateY: way };
  const way = between(flow, (-toward * length) / 2, (toward * length) / 2);
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.centred]}>
      {[0, 1, 2].map((index) => (
        <Animated.View
          key={index}
          style={{
            position: 'absolute',
            width: size,
            height: size,
            borderRadius: size / 2,
            backgroundColor: color,
            opacity: moving ? light(flow, index) : 0.35,
            transform: moving
              ? [shift(way), shift((index - 1) * apart.moving)]
              : [shift((index - 1) * apart.resting)],
          }}
        />
      ))}
    </View>
  );
}

const light = (flow: Animated.Value, index: number) =>
  flow.interpolate({
    inputRange: [0, Math.max(0.01, index / 3), Math.min(0.99, index / 3 + 0.3), 1],
    outputRange: [0.25, 0.25, 1, 0.25],
  });

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
