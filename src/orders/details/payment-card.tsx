/*
 * Shows how an order is delivered and paid, with buttons for what can still be done about the
 * payment. The rules come from the order-payment helpers; this card combines them with the
 * presence of onPayment. A press only reports 'confirm' or 'method' to the caller, which decides
 * what opens.
 */
import { View } from 'react-native';
import { date } from '@/domain/date-text';
import { doorLine } from '@/domain/orders/order-address';
import { awaitingPayment, canChangePayment, paymentLabels, prepaidPaid } from '@/domain/orders/order-payment';
import type { Order } from '@/domain/records/order';
import type { PaymentAction } from '@/orders/card/card-inputs';
import { PaymentPills } from '@/orders/payment/payment-pills';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface PaymentCardProps {
  order: Order;
  /** Missing while nothing may be changed. */
  onPayment?: (action: PaymentAction) => void;
}

/** How the order is handed over and paid; an ordinary cash order that can't change has nothing to say. */
export function PaymentCard({ order, onPayment }: PaymentCardProps) {
  const { s } = useTheme();
  const { payment_method: method, paid_at: paidAt } = order;
  const isDoor = order.delivery_mode === 'door';
  // Used twice: it keeps the card visible for a plain cash order, and it allows the button for
  // another method.
  const canChange = canChangePayment(order);
  // An order without a payment method shows nothing, even for door delivery. Past this line method
  // is set, which the lookup in paymentLabels needs.
  if (!method || (method === 'cash' && !isDoor && !canChange)) return null;
  // False for other delivery modes, and an empty door line is dropped as well, so the label never
  // stands without an address.
  const door = isDoor && doorLine(order.door_address);
  // Both buttons need onPayment, but their other conditions are separate, so they can appear
  // together. The prepaid text leaves out the date when paid_at is missing.
  return (
    <Card style={{ gap: 10 }}>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text style={{ fontWeight: '700' }}>التوصيل والدفع</Text>
        <Text style={s.muted}>{paymentLabels[method]}</Text>
      </View>
      <PaymentPills order={order} testID="detail-pay" />
      {door && <Text>{`باب المنزل: ${door}`}</Text>}
      {prepaidPaid(order) && (
        <Text>
          {`دفع الزبون مسبقاً${paidAt ? ` · ${date(paidAt)}` : ''}؛ لا تحصيل عند الباب، ويبقى ثمن المنتجات على عهدتك للإدارة.`}
        </Text>
      )}
      {onPayment && awaitingPayment(order) && (
        <Button label="تأكيد الدفع" icon="checkc" onPress={() => onPayment('confirm')} />
      )}
      {onPayment && canChange && (
        <Button outline label="تغيير طريقة الدفع" icon="wallet" onPress={() => onPayment('method')} />
      )}
    </Card>
  );
}
