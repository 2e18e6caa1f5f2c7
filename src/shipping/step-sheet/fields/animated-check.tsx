/*
 * Draws a check mark as a stroke that follows an animated value owned by the caller, so the same
 * value can move other parts of the caller's picture in step with it.
 */
import type { Animated } from 'react-native';
import Svg from 'react-native-svg';
import { DrawnPath } from '@/kit/motion/drawn-stroke';

interface AnimatedCheckProps {
  /** Nothing is drawn at 0. */
  progress: Animated.Value;
  color: string;
  width?: number;
}

export const AnimatedCheck = ({ progress, color, width = 2.6 }: AnimatedCheckProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <DrawnPath
      d="M5 12.5 10 17.5 19 7"
      length={22}
      drawn={progress}
      stroke={color}
      strokeWidth={width}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
