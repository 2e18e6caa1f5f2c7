/*
 * Shows what was earned from deliveries and pickups as one sum, with both parts below it, in a
 * card that leads on when pressed. It keeps no state and says both on screen and aloud that wages
 * are not part of the custody.
 */
import { Pressable, View } from 'react-native';
import type { AmountFormat } from '@/domain/money';
import type { AccountOverview } from '@/domain/records/custody';
import { figures } from '@/kit/finance/figures';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  wages: AccountOverview['wages'];
  m: AmountFormat;
  onPress: () => void;
}

/** What the captain earned, apart from what they hold for others. */
export function WagesCard({ wages: { delivery, pickup }, m, onPress }: Props) {
  const { colors, s } = useTheme();
  // Both parts become numbers before they are added: as text, "100" and "50" would be joined to
  // "10050" instead of giving 150. The formatted sum then serves the label and the figure alike.
  const total = m(Number(delivery) + Number(pickup));
  return (
    <Pressable
      role="button"
      aria-label={`أجورك: ${total}. ليست جزءاً من العهدة`}
      onPress={onPress}
      style={({ pressed }) => [s.card, s.row, { gap: 12, opacity: pressed ? 0.8 : 1 }]}
    >
      <View
        style={{
          width: 44,
          height: 44,
          borderRadius: 14,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.successFill,
        }}
      >
        <Icon name="star" size={22} color={colors.green} />
      </View>
      <View style={{ flex: 1 }}>
        <View style={s.row}>
          <Text style={{ flex: 1, fontWeight: '700' }}>أجورك</Text>
          <Text style={{ fontSize: 18, fontWeight: '700', color: colors.green, ...figures }}>{total}</Text>
        </View>
        <Text style={[s.muted, { fontSize: 12 }]}>
          {`توصيل ${m(delivery)} · قبض ${m(pickup)} · ليست من العهدة`}
        </Text>
      </View>
    </Pressable>
  );
}
