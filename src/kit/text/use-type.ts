import { useUITheme } from '@/kit/theme/ui-context';

/** The theme, and `px` to scale a text size by the captain's choice. */
export function useType() {
  const theme = useUITheme();
  return { theme, px: (size: number) => Math.round(size * (theme.textScale ?? 1)) };
}
