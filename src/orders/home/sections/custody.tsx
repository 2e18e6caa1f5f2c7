/*
 * Shows the cash balance as one pressable card that leads on to the account. The amount either
 * rolls to its value or is replaced by a fixed mask, and the spoken label holds no figure in
 * either case.
 */
import { View } from 'react-native';
import { hiddenAmount, money } from '@/domain/money';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Press } from '@/ui/motion/press';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { OpeningChevron } from './opening-chevron';

interface CustodyProps {
  balance: number;
  currency: string;
  hideBalance: boolean;
  onPress: () => void;
}

/** The cash that the captain holds for the administration. */
export function Custody({ balance, currency, hideBalance, onPress }: CustodyProps) {
  const { s } = useTheme();
  // Both branches share this style, so hiding the amount does not change its size. `as const`
  // keeps '700' a literal, which the font weight type demands.
  const amount = { fontSize: 21, fontWeight: '700' } as const;
  return (
    <Press aria-label="افتح حسابي والتحصيل" onPress={onPress} style={[s.card, s.row, { gap: 12 }]}>
      <Icon name="wallet" size={26} />
      <View style={{ flex: 1 }}>
        <Text style={s.muted}>معك للإدارة</Text>
        {hideBalance ? (
          <Text style={amount}>{hiddenAmount}</Text>
        ) : (
          <RollingNumber value={balance} format={(value) => money(value, currency)} style={amount} />
        )}
      </View>
      <OpeningChevron />
    </Press>
  );
}
