import type { TextStyle } from 'react-native';

/** Figures of equal width, so that amounts line up and don't jump when they change. */
export const figures: TextStyle = { fontVariant: ['tabular-nums'] };

/** The scale of a set of bars: the widest one fills its track. */
export const largest = (rows: readonly { value: number }[]) =>
  Math.max(1, ...rows.map((row) => Math.abs(row.value)));
