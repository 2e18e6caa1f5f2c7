import type { listenToBackButton as native } from './back-button';

let press: () => boolean = () => false;

window.addEventListener('keydown', (event) => {
  if (event.key === 'Escape' && !event.defaultPrevented) press();
});

export const listenToBackButton: typeof native = (listener) => {
  press = listener;
};
