import { Easing } from 'react-native';

/** A fast start and a long soft landing, for the finance screens' own motion. */
export const settle = Easing.bezier(0.23, 1, 0.32, 1);
