/*
 * Turns the state of a stock row into its look: a colour from the current palette, or a fixed
 * tone.
 */
import type { Tone } from '@/domain/looks';
import type { StockState } from '@/domain/records/stock';
import type { Palette } from '@/ui/theme/palettes';

export const stateColor = (state: StockState, colors: Palette): string =>
  ({ out: colors.red, low: colors.warning, ok: colors.green })[state];

export const stateTones: Record<StockState, Tone> = { out: 'danger', low: 'warning', ok: 'success' };
