/*
 * Draws a single card that leads to the stock requests between captains; it holds no state and
 * passes the press on to onPress.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * Title and detail are constants because each is used twice, as visible text and inside the
 * aria-label, and the two must say the same.
 */
const TITLE = 'طلبات البضاعة بين الكباتن';
const DETAIL = 'اطلب منتجات من زميل، وراجع طلبات التزويد الواردة';

export function RequestsEntry({ onPress }: { onPress: () => void }) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={`${TITLE}، ${DETAIL}`}
      onPress={onPress}
      style={({ pressed }) => [s.card, s.row, { gap: 12, padding: 14, opacity: pressed ? 0.75 : 1 }]}
    >
      <Icon name="inbox" size={26} color={colors.primary} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700' }}>{TITLE}</Text>
        <Text style={s.muted}>{DETAIL}</Text>
      </View>
      <View style={{ transform: [{ rotate: '90deg' }] }}>
        <Icon name="chev" size={18} color={colors.muted} />
      </View>
    </Pressable>
  );
}
