/*
 * Pins a window's content to all four edges of the viewport and cancels the browser's default
 * action for Escape pressed inside it.
 */
import type { KeyboardEvent } from 'react';
import type { ownEscape as nativeEscape, fillWindow as nativeFill } from './window-fill';

const fixed: object = { position: 'fixed', top: 0, bottom: 0, left: 0, right: 0 };

export const fillWindow: typeof nativeFill = fixed;

export const ownEscape: typeof nativeEscape = {
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'Escape') event.preventDefault();
  },
};
