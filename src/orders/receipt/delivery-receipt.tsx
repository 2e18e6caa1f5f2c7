/*
 * Shows the captain the result of a delivery: an animated check, the ticket, one button to go on
 * and one to share. The ticket and the shared text use the same time string and the same
 * `cashDue`, so both name the same amount and moment. A share that is rejected is ignored and
 * leaves the receipt as it was.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { date } from '@/domain/date-text';
import { money } from '@/domain/money';
import { cashDue } from '@/domain/orders/order-payment';
import type { Order } from '@/domain/records/order';
import { clock } from '@/platform/clock';
import { share } from '@/platform/share';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ReceiptTicket } from './receipt-ticket';
import { SuccessCheck } from './success-check';

interface DeliveryReceiptProps {
  order: Order;
  currency: string;
  /** The captain's name. */
  captain: string;
  /**
   * Chooses the main button: true offers the next order through `onNext`, false offers to finish
   * through `onClose`.
   */
  hasNext: boolean;
  onNext: () => void;
  onClose: () => void;
}

/** What the captain sees right after a delivery, with the way to the next one. */
export function DeliveryReceipt({
  order,
  currency,
  captain,
  hasNext,
  onNext,
  onClose,
}: DeliveryReceiptProps) {
  const { s } = useTheme();
  // Kept from the first render, so that the fallback time below does not move on when the receipt
  // renders again.
  const [openedAt] = useState(clock.now);
  // An order without `delivered_at` yet shows the moment at which the receipt opened.
  const time = date(order.delivered_at ?? new Date(openedAt).toISOString());

  const text = [
    `تم تسليم الطلب #${order.order_no} — ${order.customer_name}`,
    `المبلغ المحصّل: ${money(cashDue(order), currency)}`,
    `الكابتن: ${captain}`,
    time,
  ].join('\n');

  return (
    <View testID="delivery-receipt" style={{ gap: 16 }}>
      <View style={{ alignItems: 'center', gap: 8 }}>
        <SuccessCheck />
        <Text role="heading" style={[s.heading, { textAlign: 'center' }]}>
          تم التسليم
        </Text>
      </View>
      <ReceiptTicket order={order} currency={currency} time={time} />
      {hasNext ? (
        <Button label="الطلب التالي" icon="truck" onPress={onNext} />
      ) : (
        <Button label="تم" icon="check" onPress={onClose} />
      )}
      <Button
        outline
        label="مشاركة الإيصال"
        icon="msg"
        onPress={() => void share.text(text).catch(() => undefined)}
      />
    </View>
  );
}
