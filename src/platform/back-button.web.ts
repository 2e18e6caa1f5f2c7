import type { listenToBackButton as native } from './back-button';

export const listenToBackButton: typeof native = (press) =>
  window.addEventListener('keydown', (event) => {
    if (event.key === 'Escape' && !event.defaultPrevented) press();
  });
