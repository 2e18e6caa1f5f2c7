/*
 * Lets Escape act as the back button, unless another handler has already prevented its default.
 * What press returns is not used, and leaving does nothing.
 */
import type { listenToBackButton as native, leaveApplication as nativeLeave } from './back-button';

export const listenToBackButton: typeof native = (press) =>
  window.addEventListener('keydown', (event) => {
    if (event.key === 'Escape' && !event.defaultPrevented) press();
  });

export const leaveApplication: typeof nativeLeave = () => undefined;
