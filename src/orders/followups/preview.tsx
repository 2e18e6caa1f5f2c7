/*
 * Draws a tinted row with an icon at one side and the caller's children stacked beside it. The
 * children's column takes the remaining width, so long text wraps next to the icon instead of
 * running past the edge.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

/** What the choices come to, in words. */
export function Preview({ icon, children }: { icon: IconName; children: ReactNode }) {
  const { colors, s } = useTheme();
  return (
    <View
      style={[
        s.row,
        { alignItems: 'flex-start', gap: 10, padding: 14, borderRadius: 16, backgroundColor: colors.soft },
      ]}
    >
      <View style={{ paddingTop: 2 }}>
        <Icon name={icon} size={20} color={colors.primary} />
      </View>
      <View style={{ flex: 1, gap: 2 }}>{children}</View>
    </View>
  );
}
