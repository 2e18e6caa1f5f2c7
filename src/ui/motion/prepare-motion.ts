import { LinearTransition } from 'react-native-reanimated';

/** Runs the code of the layout animations, which loads at its first use: the first sheet would wait for it. */
export const prepareMotion = () => void LinearTransition.duration(1);
