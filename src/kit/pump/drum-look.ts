import type { TextStyle } from 'react-native';

/** What the slots and wheels of a counter have in common. */
export interface DrumLook {
  /** Of one figure, and of the window that shows it. */
  height: number;
  fontSize: number;
  color: string;
  /** Each digit stands in a tinted window. */
  drum: boolean;
  /** Shades a drum above and below. */
  shade?: string;
  /** Around a digit. */
  padX: number;
  /** Between two digits. */
  gap: number;
}

export const drumText = ({ height }: DrumLook): TextStyle => ({
  lineHeight: height,
  fontVariant: ['tabular-nums'],
  writingDirection: 'ltr',
});
