import { touch } from '@/kit/text/layout';
import { useUITheme } from '@/kit/theme/ui-context';

/** The room that every kind of row leaves around its content. */
export const useRowInset = () => ({
  minHeight: touch + 8,
  paddingHorizontal: 14,
  paddingVertical: useUITheme().density === 'compact' ? 8 : 11,
});
