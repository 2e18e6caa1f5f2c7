import { useUITheme } from '@/kit/theme/ui-context';

/** Room for Arabic letters: in a tighter line the dots below a final "ي" are cut off. */
export const lineHeightOf = (fontSize: number) => Math.round(fontSize * 1.7);

/** The theme, and `px` to scale a text size by the captain's choice. */
export function useType() {
  const theme = useUITheme();
  return { theme, px: (size: number) => Math.round(size * (theme.textScale ?? 1)) };
}
