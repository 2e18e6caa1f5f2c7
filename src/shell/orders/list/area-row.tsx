/*
 * Draws the header of one area from a row that `groupedRows` has built. It doesn't remember
 * whether it is folded: `open` comes with the row, a press hands that row to the list, and the
 * arrow turns when a new row arrives.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { AreaHeader } from './list-rows';

interface AreaRowProps {
  area: AreaHeader;
  /**
   * Must get the row as it is drawn, since `toggleArea` reads its `open` to choose between folding
   * and opening.
   */
  onPress: (area: AreaHeader) => void;
}

/** The name of a delivery area above its orders; a press folds them away. */
export function AreaRow({ area, onPress }: AreaRowProps) {
  const { colors, s } = useTheme();
  const { area: name, count, pieces, open } = area;
  // Null when the row asks for no province or the area has none; the label and the text then drop
  // their separators along with it.
  const province = area.showProvince ? area.province : null;
  return (
    <Pressable
      testID={area.key}
      role="button"
      aria-expanded={open}
      aria-label={`${name}${province ? `، ${province}` : ''}: ${count} طلب، ${pieces} قطعة`}
      onPress={() => onPress(area)}
      style={({ pressed }) => [
        s.row,
        {
          minHeight: 48,
          paddingHorizontal: 12,
          borderRadius: 14,
          backgroundColor: colors.soft,
          opacity: pressed ? 0.7 : 1,
        },
      ]}
    >
      <Icon name="pin" size={18} />
      <Text numberOfLines={1} style={{ flex: 1, fontSize: 15, fontWeight: '700' }}>
        {name}
        {province && <Text style={s.muted}>{` · ${province}`}</Text>}
      </Text>
      <Text style={[s.muted, { flexShrink: 0 }]}>{`${count} طلب · ${pieces} قطعة`}</Text>
      <View style={{ transform: [{ rotate: open ? '-90deg' : '90deg' }] }}>
        <Icon name="chev" size={16} color={colors.muted} />
      </View>
    </Pressable>
  );
}
