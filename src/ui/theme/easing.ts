import { Easing } from 'react-native-reanimated';

/** A fast start and a long soft landing. */
export const EASE_OUT = Easing.bezier(0.23, 1, 0.32, 1);

/** Slow at both ends. */
export const EASE_IN_OUT = Easing.bezier(0.77, 0, 0.175, 1);
