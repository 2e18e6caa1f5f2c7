import type { Preferences } from '@/domain/preferences';
import { type Palette, palettes } from './palettes';
import { type ThemeStyles, themeStyles } from './theme-styles';

export interface Theme {
  colors: Palette;
  s: ThemeStyles;
}

const built: Partial<Record<Preferences['theme'], Theme>> = {};

/** Each is built once, when it is first chosen: a start needs only one. */
export const themeOf = (name: Preferences['theme']): Theme =>
  (built[name] ??= { colors: palettes[name], s: themeStyles(palettes[name]) });
