import { useGlide } from '@/ui/motion/glide';
import { useKeyboardHold } from '@/ui/sheet/use-keyboard-hold';
import { native } from '@/ui/theme/native';

/** `useGlide` for a page with fields. A browser would squeeze the texts instead of making room for them. */
export function usePageGlide() {
  const glide = useGlide();
  const isKeyboardMoving = useKeyboardHold();
  return native && !isKeyboardMoving ? glide : undefined;
}
