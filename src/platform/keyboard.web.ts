import { useSyncExternalStore } from 'react';
import type { dismissKeyboard as nativeDismiss, useKeyboardHeight as nativeHeight } from './keyboard';
import { createSignal } from './signal';

const changes = createSignal<number>();
let height = 0;

export function setKeyboard(next: number) {
  if (next === height) return;
  height = next;
  changes.send(next);
}

// A keyboard on the glass shrinks the part of the page that can be seen; zooming in does too.
window.visualViewport?.addEventListener('resize', () => {
  const viewport = window.visualViewport;
  if (viewport?.scale === 1) setKeyboard(Math.round(window.innerHeight - viewport.height));
});

export const useKeyboardHeight: typeof nativeHeight = () =>
  useSyncExternalStore(changes.listen, () => height);

export const dismissKeyboard: typeof nativeDismiss = () => {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
};
