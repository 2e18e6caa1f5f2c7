import type { KeyboardEvent } from 'react';
import type { radioKeys as native } from './radio-keys';

/** Options run from right to left, so the left arrow leads to the next one. */
const steps: Record<string, number> = { ' ': 0, ArrowLeft: 1, ArrowDown: 1, ArrowRight: -1, ArrowUp: -1 };

function onKeyDown(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key];
  const options = [
    ...event.currentTarget.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])'),
  ];
  const focused = event.target instanceof HTMLElement ? options.indexOf(event.target) : -1;
  if (step === undefined || focused < 0) return;
  event.preventDefault();
  const option = options.at((focused + step) % options.length);
  option?.focus();
  option?.click();
}

export const radioKeys: typeof native = { onKeyDown };
