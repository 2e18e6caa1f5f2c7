import { Animated, type EasingFunction } from 'react-native';
import { ease, native } from './timing';

/** Moves a value of opacity or transforms. */
export const glide = (
  value: Animated.Value,
  toValue: number,
  ms: number,
  easing: EasingFunction = ease.out,
) => Animated.timing(value, { toValue, duration: ms, easing, useNativeDriver: native });

/** Moves a value of strokes, colours or layout sizes, which only the script thread can draw. */
export const redraw = (
  value: Animated.Value,
  toValue: number,
  ms: number,
  easing: EasingFunction = ease.out,
) => Animated.timing(value, { toValue, duration: ms, easing, useNativeDriver: false });
