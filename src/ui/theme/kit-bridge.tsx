/*
 * Translates the application's palette and preferences into the theme record of the component kit
 * and wraps the children in the kit's providers. Colours, card density and text scale go through
 * one mapping function, memoised on those three; motion travels beside them as a property of its
 * own. The toast provider sits inside the theme provider, so toasts can read the same tokens.
 */
import { type ReactNode, useContext, useMemo } from 'react';
import { ToastProvider } from '@/kit/feedback/toast-provider';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import type { UITheme } from '@/kit/theme/ui-theme';
import { fonts } from '@/platform/fonts';
import type { Palette } from './palettes';
import { UiContext } from './ui-context';
import { useTextScale } from './use-text-scale';
import { useTheme } from './use-theme';

/**
 * Several tokens share one colour: `soft` is the alternate surface and also the soft tone of brand
 * and gold, so a change to it shows in all three.
 */
const tokensOf = (colors: Palette, density: UITheme['density'], textScale: number): Partial<UITheme> => ({
  surface: colors.card,
  surfaceAlt: colors.soft,
  ink: colors.text,
  inkSoft: colors.muted,
  line: colors.border,
  brand: colors.primary,
  brandSoft: colors.soft,
  onBrand: '#FFFFFF',
  gold: colors.accent,
  goldSoft: colors.soft,
  goldInk: colors.text,
  success: colors.green,
  successSoft: colors.successFill,
  warning: colors.warning,
  warningSoft: colors.warningFill,
  danger: colors.red,
  dangerSoft: colors.dangerFill,
  info: colors.info,
  infoSoft: colors.infoFill,
  scrim: 'rgba(8,30,18,0.70)',
  font: fonts,
  density,
  textScale,
  brandFill: colors.action,
  onGold: colors.onAccent,
  heroFrom: colors.navy,
  heroTo: colors.navy,
  onHero: colors.headerText,
});

/** Makes the component kit follow the application's theme, text size and motion. */
export function KitBridge({ children, topInset = 0 }: { children: ReactNode; topInset?: number }) {
  const { colors } = useTheme();
  const { prefs, motion } = useContext(UiContext);
  // A stored value other than 'comfortable' counts as compact.
  const density = prefs.cardDensity === 'comfortable' ? 'comfortable' : 'compact';
  const textScale = useTextScale();
  // The kit draws everything anew when the record changes, so it must stay the same one.
  const tokens = useMemo(() => tokensOf(colors, density, textScale), [colors, density, textScale]);
  return (
    <OlvessaUIProvider theme={tokens} reduceMotion={!motion}>
      <ToastProvider topInset={topInset}>{children}</ToastProvider>
    </OlvessaUIProvider>
  );
}
