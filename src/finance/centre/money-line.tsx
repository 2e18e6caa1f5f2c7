/*
 * Draws one pressable row: an icon tile, a title beside its amount, a muted detail below and a
 * chevron. It receives finished strings and keeps no state, so signs and masking must be settled
 * by whoever builds them.
 */
import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { besideAmount } from '@/finance/widgets/beside-amount';
import { figures } from '@/kit/finance/figures';
import { Chevron } from '@/kit/text/chevron';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** The longest title takes two lines of this width. */
const TITLE = 112;

interface Props {
  icon: IconName;
  title: string;
  value: string;
  /**
   * Cut after three lines on screen, while the spoken label holds the whole of it.
   */
  detail: string;
  onPress: () => void;
}

/** One sum of a period, and the way to what it was made of. */
export function MoneyLine({ icon, title, value, detail, onPress }: Props) {
  // The row reaches 8 beyond its parent on either side and pads its content by the same 8. Texts
  // therefore stay in line with what surrounds them while the pressed background is wider; change
  // both numbers together.
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={`${title}: ${value}. ${detail}`}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          gap: 12,
          marginHorizontal: -8,
          paddingHorizontal: 8,
          paddingVertical: 10,
          borderRadius: 14,
          backgroundColor: pressed ? colors.soft : undefined,
        },
      ]}
    >
      <View
        style={{
          width: 40,
          height: 40,
          borderRadius: 12,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.soft,
        }}
      >
        <Icon name={icon} size={20} />
      </View>
      <View style={{ flex: 1 }}>
        <View style={[s.row, besideAmount.row]}>
          <Text style={[besideAmount.words, { flexBasis: TITLE, fontSize: 15, fontWeight: '700' }]}>
            {title}
          </Text>
          <Text style={[besideAmount.amount, { fontSize: 15, fontWeight: '700', ...figures }]}>{value}</Text>
        </View>
        <Text numberOfLines={3} style={[s.muted, { fontSize: 12 }]}>
          {detail}
        </Text>
      </View>
      <Chevron size={16} color={colors.muted} />
    </Pressable>
  );
}
