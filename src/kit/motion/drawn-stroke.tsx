import type { ComponentType } from 'react';
import { Animated } from 'react-native';
import { Circle, type CircleProps, Path, type PathProps } from 'react-native-svg';

/** Without what `Animated` adds for Android's views: a browser complains of it. */
const animated = <Props extends object>(Shape: ComponentType<Props>) =>
  Animated.createAnimatedComponent((props: Props) => <Shape {...props} collapsable={undefined} />);

const AnimatedCircle = animated<CircleProps>(Circle);
const AnimatedPath = animated<PathProps>(Path);

/**
 * One dash as long as the line, pushed out of sight at 0 and fully drawn at 1. The gap is longer than the
 * line: otherwise a rounded cap of the next dash shows as a dot at its end.
 */
const dash = (length: number, drawn: Animated.Value) => ({
  strokeDasharray: [length, 2 * length],
  strokeDashoffset: drawn.interpolate({ inputRange: [0, 1], outputRange: [length, 0] }),
});

/** A circle that is drawn clockwise from its rightmost point as `drawn` goes from 0 to 1. */
export const DrawnCircle = ({ r, drawn, ...circle }: CircleProps & { r: number; drawn: Animated.Value }) => (
  <AnimatedCircle fill="none" r={r} {...circle} {...dash(2 * Math.PI * r, drawn)} />
);

/** A line that is drawn from its start as `drawn` goes from 0 to 1. */
export const DrawnPath = ({
  length,
  drawn,
  ...path
}: PathProps & { length: number; drawn: Animated.Value }) => (
  <AnimatedPath fill="none" {...path} {...dash(length, drawn)} />
);
