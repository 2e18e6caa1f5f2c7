/*
 * Maps a tone to its ink and fill through palette keys, so one table serves all palettes.
 */
import type { Tone } from '@/domain/looks';
import type { Palette } from './palettes';

const inks = {
  info: ['info', 'infoFill'],
  success: ['green', 'successFill'],
  warning: ['warning', 'warningFill'],
  danger: ['red', 'dangerFill'],
  neutral: ['muted', 'soft'],
} as const;

/**
 * Looks at own keys only: a string such as 'toString' must not pass as a tone.
 */
const isTone = (tone: string): tone is Tone => Object.hasOwn(inks, tone);

/** An unknown tone draws as neutral. */
export function toneColors(palette: Palette, tone?: string | null): { ink: string; fill: string } {
  const [ink, fill] = inks[tone && isTone(tone) ? tone : 'neutral'];
  return { ink: palette[ink], fill: palette[fill] };
}
