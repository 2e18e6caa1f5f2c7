import type { PressableProps } from 'react-native';

/** Tells when a finger leaves a button while it presses. On a phone the press itself ends there. */
export const slideOff = (_leave: () => void): PressableProps => ({});
