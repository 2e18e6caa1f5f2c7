import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import type { ScreenKey } from '@/domain/screen-key';

/** Milliseconds. */
export const FADE = 260;

/** The opacity of the blur that covers a change of screen for a moment. */
export function useScreenBlur(screen: ScreenKey, motion: boolean) {
  const opacity = useSharedValue(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each screen starts it anew
  useEffect(() => {
    opacity.set(motion ? 1 : 0);
    if (motion) opacity.set(withTiming(0, { duration: FADE }));
  }, [opacity, screen, motion]);

  return opacity;
}
