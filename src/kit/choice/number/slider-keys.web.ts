/*
 * Turns arrow keys into single steps of the slider and leaves other keys to the browser.
 */
import type { KeyboardEvent } from 'react';
import type { sliderKeys as native } from './slider-keys';

/** The value grows to the left. */
const steps: Record<string, 1 | -1> = { ArrowLeft: 1, ArrowUp: 1, ArrowRight: -1, ArrowDown: -1 };

export const sliderKeys: typeof native = (step) => ({
  onKeyDown: (event: KeyboardEvent) => {
    const by = steps[event.key];
    if (by === undefined) return;
    // Keeps the arrow from also scrolling the page.
    event.preventDefault();
    step(by);
  },
});
