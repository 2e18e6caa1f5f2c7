import type { ViewProps } from 'react-native';

/** A placeholder is one thing to a screen reader: something that is loading. */
export const busy = (label: string): ViewProps => ({
  accessible: true,
  role: 'progressbar',
  'aria-label': label,
  'aria-busy': true,
  'aria-live': 'polite',
});
