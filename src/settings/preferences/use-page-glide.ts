import { glide } from '@/ui/motion/glide';
import { useKeyboardHold } from '@/ui/sheet/use-keyboard-hold';
import { native } from '@/ui/theme/native';
import { useMotion } from '@/ui/theme/use-motion';

/** `useGlide` for a page with fields. A browser would squeeze the texts instead of making room for them. */
export function usePageGlide() {
  const isKeyboardMoving = useKeyboardHold();
  const motion = useMotion();
  return native && motion && !isKeyboardMoving ? glide : undefined;
}
