/*
 * Draws a button that tells a long hold from a short press with a single timer. Pressing shows the
 * 'hold' hint and starts the count; if it runs out, the hint is cleared and `onStart` runs. An
 * earlier release shows the 'tap' hint for a moment instead. The accessibility action starts at
 * once, without a hold.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Pressable } from 'react-native';
import type { ArrangeHintKind } from '@/contract/host-state';
import { clock } from '@/platform/clock';
import { Icon } from '@/ui/icons/icon';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useTheme } from '@/ui/theme/use-theme';

export const HOLD_MS = 2000;
const HINT_MS = 1600;

interface HoldToArrangeProps {
  onStart: () => void;
  /** `at` is when the press began. */
  onHint: (kind: ArrangeHintKind, at?: number) => void;
  label?: string;
  testID?: string;
}

/** Held for two seconds it starts arranging; a shorter press only explains itself. */
export function HoldToArrange({ onStart, onHint, label = 'ترتيب يدوي', testID }: HoldToArrangeProps) {
  const { s } = useTheme();
  const play = useHaptic();
  // Undefined once no work is pending, which is how `endHint` knows whether a hint still has to be
  // cleared.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Keeps the release that follows a completed hold from showing the 'tap' hint.
  const isHeld = useRef(false);
  const endHint = useEffectEvent(() => {
    if (timer.current !== undefined) onHint('');
    clearTimeout(timer.current);
  });
  // Toasts wait behind the hint: it must not outlive its button.
  useEffect(() => () => endHint(), []);

  // Both phases share one timer, so an early release cancels the pending start.
  const after = (ms: number, work: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      work();
    }, ms);
  };
  const begin = () => {
    isHeld.current = false;
    onHint('hold', clock.now());
    after(HOLD_MS, () => {
      isHeld.current = true;
      play('success');
      onHint('');
      onStart();
    });
  };
  const release = () => {
    if (isHeld.current) return;
    onHint('tap');
    after(HINT_MS, () => onHint(''));
  };

  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={`${label}، اضغط مطوّلاً ثانيتين`}
      accessibilityActions={[{ name: 'activate', label }]}
      onAccessibilityAction={onStart}
      onPressIn={begin}
      onPressOut={release}
      style={s.iconButton}
    >
      <Icon name="swap" size={20} />
    </Pressable>
  );
}
