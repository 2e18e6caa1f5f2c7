/*
 * Shows the cash a captain can hand on, above the balance and the held sum from the same context.
 * It works nothing out: the three figures come from context.cash as given, and hidden is passed on
 * with each of them.
 */
import { View } from 'react-native';
import { maskedAmount } from '@/domain/money';
import type { PeerContext } from '@/domain/records/peer';
import { Amount } from '@/peers/widgets/amount';
import { Fact } from '@/peers/widgets/fact';
import { Card } from '@/ui/controls/card';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface AvailableCashProps {
  context: PeerContext;
  hidden: boolean;
}

/** How much of the captain's custody may be passed on. */
export function AvailableCash({ context: { cash, currency, warning }, hidden }: AvailableCashProps) {
  const { colors, s } = useTheme();
  // An empty or null currency becomes undefined here, and a falsy test further down leaves out the
  // currency text beside the large amount.
  const m = maskedAmount(hidden, currency || undefined);
  return (
    <Card style={{ gap: 8 }}>
      <View style={s.row}>
        <Icon name="lock" size={18} color={colors.muted} />
        <Text style={{ flex: 1, fontWeight: '700' }}>المتاح لتحويل العهدة</Text>
        <StatusBadge tone="neutral" label="من دفتر حسابك" />
      </View>
      <View style={[s.row, { alignItems: 'baseline' }]}>
        <Amount large value={cash.available} hidden={hidden} />
        {currency ? <Text style={{ color: colors.muted }}>{currency}</Text> : null}
      </View>
      <Fact name="المستحق للشركة" value={m(cash.balance)} />
      <Fact name="محجوز لعمليات معلقة" value={m(cash.held)} />
      {warning ? <Text style={{ fontSize: 14, color: colors.warning }}>{warning}</Text> : null}
    </Card>
  );
}
