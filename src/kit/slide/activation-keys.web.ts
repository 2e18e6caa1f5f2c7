import type { KeyboardEvent, MouseEvent } from 'react';
import type { activationKeys as native } from './activation-keys';

export const activationKeys: typeof native = (activate) => ({
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) activate();
  },
  // A screen reader presses without a pointer, which no finger does.
  onClick: (event: MouseEvent) => {
    if (event.detail === 0) activate();
  },
});
