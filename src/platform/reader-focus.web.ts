import type { focusReader as native } from './reader-focus';

export const focusReader: typeof native = ({ current }) => {
  const target: unknown = current;
  if (!(target instanceof HTMLElement)) return;
  // Only what can be focused takes a screen reader along; the captain's own keys pass it by.
  target.tabIndex = -1;
  target.style.outline = 'none';
  target.focus({ preventScroll: true });
};
