/*
 * Shows the number of orders in each of a few statuses as equal tiles, and each tile opens the
 * order list on its tab. The tiles come from one fixed table, so their order and wording do not
 * depend on the day; a count of zero still gives a tile that can be pressed.
 */
import { View } from 'react-native';
import type { StatusChip } from '@/contract/host-state';
import type { IconName } from '@/domain/looks';
import type { Day } from '@/orders/home/day';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Press } from '@/ui/motion/press';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * `tab` is the name that the order list understands and `count` the field of `Day` to read; they
 * can differ in spelling, as 'in_delivery' and 'inDelivery' do. `tab` is also the React key, so it
 * must not repeat.
 */
const tiles: {
  tab: StatusChip;
  count: 'assigned' | 'inDelivery' | 'followup';
  icon: IconName;
  label: string;
}[] = [
  { tab: 'assigned', count: 'assigned', icon: 'inbox', label: 'جديد' },
  { tab: 'in_delivery', count: 'inDelivery', icon: 'truck', label: 'قيد التوصيل' },
  { tab: 'followup', count: 'followup', icon: 'phoneoff', label: 'للمتابعة' },
];

export function StatusTiles({ day, onOrders }: { day: Day; onOrders: (tab: StatusChip) => void }) {
  const { colors, s } = useTheme();
  return (
    <View style={{ flexDirection: 'row-reverse', gap: 10 }}>
      {tiles.map(({ tab, count, icon, label }) => (
        <View key={tab} style={{ flex: 1 }}>
          <Press
            aria-label={`${label}، ${day[count]} طلب`}
            onPress={() => onOrders(tab)}
            style={[s.card, { alignItems: 'center', gap: 2, paddingHorizontal: 8 }]}
          >
            <Icon name={icon} size={20} />
            <RollingNumber
              value={day[count]}
              format={String}
              style={{ fontSize: 24, fontWeight: '700', textAlign: 'center' }}
            />
            <Text numberOfLines={2} style={{ fontSize: 13, textAlign: 'center', color: colors.muted }}>
              {label}
            </Text>
          </Press>
        </View>
      ))}
    </View>
  );
}
