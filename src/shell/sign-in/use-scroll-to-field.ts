/*
 * Scrolls the sign-in form by remembered layout positions and the field last focused, both kept in
 * refs so that recording them causes no render.
 */
import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { useMotion } from '@/ui/theme/use-motion';

export type SignInField = 'phone' | 'password';

/** Keeps the field that is being filled in above the keyboard. */
export function useScrollToField(isKeyboardShown: boolean) {
  const motion = useMotion();
  const scroller = useRef<ScrollView>(null);
  const target = useRef<SignInField>(undefined);
  /** Each place counts from the one around it. */
  const offsets = useRef({ card: 0, inner: 0, phone: 0, password: 0 });

  const scroll = () =>
    requestAnimationFrame(() => {
      // Read inside the frame, so that layout events arriving before it are counted.
      const { card, inner } = offsets.current;
      if (!target.current) scroller.current?.scrollToEnd({ animated: motion });
      else {
        // With card 148, inner 22 and phone 0 the target is 148 + 22 + 0 - 12 = 158, which leaves
        // 12 above the field. It never goes below 0.
        const y = Math.max(0, card + inner + offsets.current[target.current] - 12);
        scroller.current?.scrollTo({ y, animated: motion });
      }
    });

  useEffect(() => {
    if (!isKeyboardShown) return;
    const frame = requestAnimationFrame(() => scroller.current?.scrollToEnd({ animated: motion }));
    // A keyboard that hides before the frame runs cancels the scroll.
    return () => cancelAnimationFrame(frame);
  }, [isKeyboardShown, motion]);

  return {
    scroller,
    place: (part: keyof typeof offsets.current) => (event: LayoutChangeEvent) => {
      offsets.current[part] = event.nativeEvent.layout.y;
    },
    onResize: () => {
      if (isKeyboardShown) scroll();
    },
    scrollTo: (field: SignInField) => {
      target.current = field;
      scroll();
    },
  };
}
