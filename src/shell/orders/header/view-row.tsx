/*
 * Draws the line that sums up the list: a switch for grouping by area, the sort in words and the
 * number of orders. While there is a search, the switch goes away and a note about the search
 * takes the place of the sort, because the list ignores grouping then.
 */
import { Pressable, View } from 'react-native';
import type { Host } from '@/contract/host';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { sortLabel } from './sort-label';

/**
 * The switch draws what `lens.group` says and saves a copy of the whole lens with only that field
 * turned, so the sort is kept. A save that fails is dropped without a message.
 */
function AreaSwitch({ host: { lens, saveLens } }: { host: Host }) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      testID="group-area"
      role="switch"
      aria-label="تجميع حسب المنطقة"
      aria-checked={lens.group}
      onPress={() => void saveLens({ ...lens, group: !lens.group }).catch(() => undefined)}
      style={({ pressed }) => [
        s.chip,
        { opacity: pressed ? 0.7 : 1 },
        lens.group && { backgroundColor: colors.soft, borderColor: colors.primary },
      ]}
    >
      <Icon name="pin" size={16} color={lens.group ? colors.primary : colors.muted} />
      <Text
        selectable={false}
        style={{ fontSize: 14, fontWeight: '700', color: lens.group ? colors.primary : colors.text }}
      >
        حسب المنطقة
      </Text>
    </Pressable>
  );
}

/** How the orders below are put together, and how many there are. */
export function ViewRow({ host }: { host: Host }) {
  const { s } = useTheme();
  // Spaces alone are no search, as in the list itself. The number at the end counts all shown
  // orders, also those that are folded away or wait behind the button for more.
  const isSearching = host.search.trim() !== '';
  return (
    <View style={[s.row, { minHeight: 44 }]}>
      {!isSearching && <AreaSwitch host={host} />}
      <Text numberOfLines={1} style={[s.muted, { flex: 1 }]}>
        {isSearching ? 'نتائج البحث في جميع الحالات' : sortLabel(host.lensKey, host.lens)}
      </Text>
      <Text style={[s.muted, { flexShrink: 0, fontWeight: '700' }]}>{`${host.shownOrders.length} طلب`}</Text>
    </View>
  );
}
