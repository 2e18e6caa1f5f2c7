/*
 * Ties the path to the browser's address: show replaces the current history entry, which fires no
 * popstate and so calls no listener.
 */
import type { address as native } from './address';

export const address: typeof native = {
  get: () => location.pathname,
  show: (path) => history.replaceState(null, '', path),
  onChange: (listener) => addEventListener('popstate', listener),
};
