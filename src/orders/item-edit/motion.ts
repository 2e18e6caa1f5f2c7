import { Platform } from 'react-native';
import { FadeIn, FadeInUp, ReduceMotion } from 'react-native-reanimated';
import { fadeOut } from '@/ui/motion/glide';
import { EASE_OUT } from '@/ui/theme/easing';

/** A fade moves nothing, so it also plays for those who want no motion. */
export const fadeIn = FadeIn.duration(150).easing(EASE_OUT).reduceMotion(ReduceMotion.Never);

/**
 * For what makes room for something else. In a browser it would leave its place as the sheet changes its
 * height, so there it goes at once.
 */
export const giveWay = Platform.OS === 'web' ? undefined : fadeOut;

/** Down into place. */
export const slideIn = FadeInUp.duration(220).easing(EASE_OUT);
