/*
 * Renders a box for an order that walletPaid accepts and nothing for the others, so callers can
 * place it without a check of their own. The sentence about the fee depends on the status: for a
 * delivered order the deduction is told as done, for any other as coming at delivery.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import { walletPaid } from '@/domain/orders/order-payment';
import type { Order } from '@/domain/records/order';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  order: Order;
  currency: string;
  testID?: string;
}

/** Tells that nothing is collected at the door, and how the captain gets the fee. */
export function WalletPaidNote({ order, currency, testID }: Props) {
  const { s, colors } = useTheme();
  if (!walletPaid(order)) return null;
  const fee = money(order.delivery_fee, currency);
  const settled =
    order.status === 'delivered'
      ? `خُصمت أجرتك ${fee} من المستحق عليك للشركة، لتحتفظ بها.`
      : `أجرتك ${fee} تخصم من المستحق عليك للشركة عند التسليم، لتحتفظ بها.`;
  return (
    <View
      testID={testID}
      style={{ paddingHorizontal: 12, paddingVertical: 8, borderRadius: 12, backgroundColor: colors.soft }}
    >
      <Text style={{ fontSize: 14, fontWeight: '700' }}>لا تحصيل نقدي من المستلمة</Text>
      <Text style={s.muted}>{settled}</Text>
    </View>
  );
}
