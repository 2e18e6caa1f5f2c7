import { FadeOut, LinearTransition, ReduceMotion } from 'react-native-reanimated';
import { useKeyboardHold } from '@/ui/sheet/use-keyboard-hold';
import { EASE_IN_OUT, EASE_OUT } from '@/ui/theme/easing';
import { native } from '@/ui/theme/native';
import { useMotion } from '@/ui/theme/use-motion';

const glide = LinearTransition.duration(200).easing(EASE_IN_OUT);

/** Moves what stands below a change to its new place. */
export const useGlide = () => (useMotion() ? glide : undefined);

/** The same for a page with fields. A browser would squeeze the texts instead of making room for them. */
export function usePageGlide() {
  const isKeyboardMoving = useKeyboardHold();
  const motion = useMotion();
  return native && motion && !isKeyboardMoving ? glide : undefined;
}

/** A fade moves nothing, so it also plays for those who want no motion. */
export const fadeOut = FadeOut.duration(150).easing(EASE_OUT).reduceMotion(ReduceMotion.Never);
