import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On the phone the gesture takes the finger from the list by itself. */
export function useFingerPull(_container: RefObject<View | null>, _canPull: () => boolean) {}
