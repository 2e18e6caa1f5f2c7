import { LinearTransition, withSequence, withTiming } from 'react-native-reanimated';

/** Runs the code of animations that loads at its first use: the first sheet and the first notice would wait for it. */
export function prepareMotion() {
  LinearTransition.duration(1);
  withSequence(withTiming(0));
}
