/*
 * Passes on the page's uncaught errors and unhandled rejections; what each subscription returns
 * removes just its own listener.
 */
import type { failures as native } from './failures';

export const failures: typeof native = {
  onUncaught(listener) {
    // The browser's event does not tell fatal errors from others, so each counts as fatal.
    const tell = (event: ErrorEvent) => listener(event.error, true);
    window.addEventListener('error', tell);
    return () => window.removeEventListener('error', tell);
  },
  onRejection(listener) {
    const tell = (event: PromiseRejectionEvent) => listener(event.reason);
    window.addEventListener('unhandledrejection', tell);
    return () => window.removeEventListener('unhandledrejection', tell);
  },
};
