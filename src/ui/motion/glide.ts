import { FadeOut, LinearTransition, ReduceMotion } from 'react-native-reanimated';
import { EASE_IN_OUT, EASE_OUT } from '@/ui/theme/easing';
import { useMotion } from '@/ui/theme/use-motion';

const gliding = LinearTransition.duration(200).easing(EASE_IN_OUT);

/** Moves what stands below a change to its new place. */
export const useGlide = () => (useMotion() ? gliding : undefined);

/** A fade moves nothing, so it also plays for those who want no motion. */
export const fadeOut = FadeOut.duration(150).easing(EASE_OUT).reduceMotion(ReduceMotion.Never);
