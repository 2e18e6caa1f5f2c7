import type { Preferences } from '@/domain/preferences';
import { type Palette, palettes } from './palettes';
import { type ThemeStyles, themeStyles } from './theme-styles';

export interface Theme {
  colors: Palette;
  s: ThemeStyles;
}

const themeOf = (colors: Palette): Theme => ({ colors, s: themeStyles(colors) });

/** Built once: choosing another theme only picks another record. */
export const themes: Record<Preferences['theme'], Theme> = {
  cedar: themeOf(palettes.cedar),
  coast: themeOf(palettes.coast),
  night: themeOf(palettes.night),
};
