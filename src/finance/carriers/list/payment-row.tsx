/*
 * Draws one payment from a carrier as a card that can be pressed. A voided payment keeps its place
 * in the list but turns neutral, with its amount struck through and a badge where the difference
 * would stand.
 */
import { Pressable } from 'react-native';
import { ordersWord } from '@/domain/carriers/carrier-settlement';
import type { AmountFormat } from '@/domain/money';
import type { CarrierPayment } from '@/domain/records/carrier';
import { carrierDay } from '@/finance/carriers/widgets/carrier-day';
import { Difference } from '@/finance/carriers/widgets/difference';
import { StatusBadge } from '@/ui/controls/status-badge';
import { useTheme } from '@/ui/theme/use-theme';
import { RowHead } from './row-head';

interface Props {
  payment: CarrierPayment;
  m: AmountFormat;
  onPress: () => void;
}

export function PaymentRow({ payment, m, onPress }: Props) {
  const { s } = useTheme();
  // The number of orders is taken from `orders`, then from the length of `items`, then as zero:
  // without `orders`, four items give 4, while an `orders` of 0 stays 0.
  const { payment_no, company_name, received_on, received_amount, difference, orders, items } = payment;
  const isVoided = Boolean(payment.voided_at);
  const spoken = `دفعة ${payment_no} من ${company_name}، ${m(received_amount)}`;
  // The difference goes through `Number` first, so a text such as "0.00" counts as zero and draws
  // nothing.
  return (
    <Pressable
      testID={`carrier-payment-${payment_no}`}
      role="button"
      aria-label={isVoided ? `${spoken}، ملغاة` : spoken}
      onPress={onPress}
      style={({ pressed }) => [s.card, { gap: 8, padding: 14, opacity: pressed ? 0.7 : isVoided ? 0.9 : 1 }]}
    >
      <RowHead
        icon={isVoided ? 'xc' : 'walletin'}
        tone={isVoided ? 'neutral' : 'success'}
        title={`دفعة #${payment_no} · ${company_name}`}
        amount={m(received_amount)}
        detail={`${carrierDay(received_on)} · ${ordersWord(orders ?? items?.length ?? 0)}`}
        isStruck={isVoided}
      />
      {isVoided ? (
        <StatusBadge tone="neutral" icon="xc" label="ملغاة" />
      ) : (
        Number(difference) !== 0 && <Difference difference={difference} m={m} size={13} />
      )}
    </Pressable>
  );
}
