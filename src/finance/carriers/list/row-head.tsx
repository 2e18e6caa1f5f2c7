/*
 * Lays out the top of a list row: an icon on a tinted square, the title beside the amount, and a
 * muted detail line under both. It formats nothing itself, so the texts arrive ready to show.
 */
import { View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { besideAmount } from '@/finance/widgets/beside-amount';
import { figures } from '@/kit/finance/figures';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

/** Room for a number and most of its customer's name. */
const TITLE = 130;

interface Props {
  icon: IconName;
  tone: Tone;
  title: string;
  amount: string;
  /**
   * A second line of facts, set outside the row of title and amount so that it has the full width
   * under them.
   */
  detail: string;
  /** The amount counts no more. */
  isStruck?: boolean;
}

/** What a parcel or a payment is about, and its amount. */
export function RowHead({ icon, tone, title, amount, detail, isStruck = false }: Props) {
  const { colors, s } = useTheme();
  const { ink, fill } = toneColors(colors, tone);
  // Shared by title and amount so that they match. `as const` keeps '700' a literal type, which a
  // text style asks for; a plain string would not compile.
  const bold = { fontSize: 15, fontWeight: '700' } as const;
  // With `flexShrink` at 0 the square stays 40 wide however long the title is, and the column
  // beside it takes the rest.
  return (
    <View style={[s.row, { gap: 12 }]}>
      <View
        style={{
          width: 40,
          height: 40,
          flexShrink: 0,
          borderRadius: 13,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: fill,
        }}
      >
        <Icon name={icon} size={20} color={ink} />
      </View>
      <View style={{ flex: 1 }}>
        <View style={[s.row, besideAmount.row, { alignItems: 'flex-start', columnGap: 12 }]}>
          <Text numberOfLines={3} style={[besideAmount.words, { flexBasis: TITLE }, bold]}>
            {title}
          </Text>
          <Text
            style={[
              besideAmount.amount,
              { textDecorationLine: isStruck ? 'line-through' : 'none', ...bold, ...figures },
            ]}
          >
            {amount}
          </Text>
        </View>
        <Text style={s.muted}>{detail}</Text>
      </View>
    </View>
  );
}
