/*
 * Lays a partial theme over the defaults and shares it, with the motion setting, through context.
 */
import type { ReactNode } from 'react';
import { UIContext } from './ui-context';
import { defaultTheme, type UITheme } from './ui-theme';
import { useSystemReduceMotion } from './use-system-reduce-motion';

type PartialTheme = Partial<Omit<UITheme, 'radius' | 'font'>> & {
  radius?: Partial<UITheme['radius']>;
  font?: UITheme['font'];
};

/**
 * Nested objects are merged by themselves; the plain spread alone would let `{ sm: 8 }` drop `md`
 * and `lg`.
 */
const overDefaults = (theme: PartialTheme): UITheme => ({
  ...defaultTheme,
  ...theme,
  radius: { ...defaultTheme.radius, ...theme.radius },
  font: { ...defaultTheme.font, ...theme.font },
});

interface Props {
  theme?: PartialTheme;
  reduceMotion?: boolean;
  children: ReactNode;
}

/**
 * Either source can reduce motion; passing false doesn't override the device's setting.
 */
export function OlvessaUIProvider({ theme = {}, reduceMotion = false, children }: Props) {
  const systemReducesMotion = useSystemReduceMotion();
  return (
    <UIContext value={{ theme: overDefaults(theme), reduceMotion: reduceMotion || systemReducesMotion }}>
      {children}
    </UIContext>
  );
}
