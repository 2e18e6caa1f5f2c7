/*
 * Shows the parts that make up the captain's debt and, below a line, the amount due now. The rows
 * come from roundMoneyRows, while the final amount is read from money.closing and not added up
 * here. The whole card is one button, which the round screen uses to open the ledger on the
 * round's days.
 */
import { Pressable, View } from 'react-native';
import { roundMoneyRows } from '@/domain/account/account';
import type { AmountFormat } from '@/domain/money';
import type { RoundPreview } from '@/domain/records/custody';
import { besideAmount } from '@/finance/widgets/beside-amount';
import { figures } from '@/kit/finance/figures';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  preview: RoundPreview;
  /**
   * Amounts have to pass through this formatter, or they would show while the balance is hidden.
   */
  m: AmountFormat;
  onPress: () => void;
}

/** What the captain owes now, and how the round came to it. */
export function RoundMoneyCard({ preview: { money, currency, pendingPeer }, m, onPress }: Props) {
  const { s } = useTheme();
  // A preview without the list counts as 0, which leaves out the last line.
  const pending = pendingPeer?.length ?? 0;
  // Each row uses its label as the key, so roundMoneyRows must not give two rows the same label.
  return (
    <Pressable
      testID="round-money"
      role="button"
      onPress={onPress}
      style={({ pressed }) => [s.card, { gap: 6, opacity: pressed ? 0.9 : 1 }]}
    >
      <Text style={{ fontWeight: '700' }}>{`المطلوب تسليمه للإدارة (${currency})`}</Text>
      {roundMoneyRows(money).map(([label, amount]) => (
        <View key={label} style={[s.row, besideAmount.row]}>
          <Text style={[s.muted, besideAmount.words, { fontSize: 14 }]}>{label}</Text>
          <Text style={[besideAmount.amount, { fontSize: 14, ...figures }]}>{m(amount)}</Text>
        </View>
      ))}
      <View style={[s.hr, { marginVertical: 4 }]} />
      <View style={[s.row, besideAmount.row]}>
        <Text style={[besideAmount.words, { fontWeight: '700' }]}>المطلوب الآن</Text>
        <Text style={[besideAmount.amount, { fontSize: 20, fontWeight: '700', ...figures }]}>
          {m(money.closing)}
        </Text>
      </View>
      <Text style={[s.muted, { fontSize: 12 }]}>من دفتر العهدة. اضغط لعرض الحركات التي كوّنته.</Text>
      {pending > 0 && (
        <Text style={[s.muted, { fontSize: 12 }]}>
          {`عمليات بين الكباتن بانتظار المطابقة: ${pending} · تبقى محجوزة بعد الإقفال.`}
        </Text>
      )}
    </Pressable>
  );
}
