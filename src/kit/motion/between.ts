import type { Animated } from 'react-native';

/** Where something stands while `value` goes from 0 to 1. */
export const between = (value: Animated.Value, ...range: [number, number] | [string, string]) =>
  value.interpolate({ inputRange: [0, 1], outputRange: range });
