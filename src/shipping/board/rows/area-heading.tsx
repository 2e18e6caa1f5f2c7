/*
 * Renders a muted heading row of a pin, a label cut to one line and a count, which keeps its full
 * width however long the label is.
 */
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Stands above the parcels of one area. */
export function AreaHeading({ label, count }: { label: string; count: number }) {
  const { colors, s } = useTheme();
  return (
    <View role="heading" style={{ ...rtlRow, gap: 6, paddingHorizontal: 4 }}>
      <Icon name="pin" size={14} color={colors.muted} />
      <Text numberOfLines={1} style={[s.muted, { fontWeight: '700' }]}>
        {label}
      </Text>
      <Text style={[s.muted, { flexShrink: 0, fontVariant: ['tabular-nums'] }]}>{count}</Text>
    </View>
  );
}
