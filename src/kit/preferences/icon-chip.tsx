/*
 * Puts an icon on a tinted square of 34. Without an icon it renders nothing, so rows can include
 * it without asking first.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useUITheme } from '@/kit/theme/ui-context';

export type RowTone = 'brand' | 'danger';

/** The square behind a row's icon; nothing for a row without one. */
export function IconChip({ icon, tone = 'brand' }: { icon?: ReactNode; tone?: RowTone }) {
  // Stands before the early return, since hooks have to run on every render.
  const theme = useUITheme();
  if (!icon) return null;
  return (
    <View
      style={{
        width: 34,
        height: 34,
        flexShrink: 0,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: theme.radius.sm,
        backgroundColor: tone === 'danger' ? theme.dangerSoft : theme.brandSoft,
      }}
    >
      {icon}
    </View>
  );
}
