import { Animated } from 'react-native';
import type { HoldViewProps } from './hold';
import { useHold } from './use-hold';

/** The release of the hold presses nothing; the next touch does again. */
function swallowPress() {
  const over = new AbortController();
  const listen = (type: 'click' | 'pointerdown', handler: (event: Event) => void) =>
    window.addEventListener(type, handler, { capture: true, signal: over.signal });
  listen('click', (event) => {
    event.stopPropagation();
    over.abort();
  });
  listen('pointerdown', () => over.abort());
}

/** The mouse counts as a finger. */
export function HoldView({ onStart, onHeld, onEnd, ...view }: HoldViewProps) {
  const pointer = useHold({
    onStart,
    onEnd,
    onHeld: () => {
      swallowPress();
      onHeld();
    },
  });
  return <Animated.View {...pointer} {...view} />;
}
