/*
 * Shows how an order is handed over and paid as a row of pills, with a button to confirm a
 * prepayment where that is possible. paymentPills decides what there is to say, and an empty list
 * renders nothing. The button needs both sides to agree: a pill with the key 'awaiting' in the
 * data and an onConfirm handler from the owner.
 */
import { Pressable } from 'react-native';
import { paymentPills } from '@/domain/orders/order-payment';
import type { Order } from '@/domain/records/order';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Pill } from '@/ui/pills/pill';
import { PillRow } from '@/ui/pills/pill-row';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  order: Order;
  /** Given when the captain may confirm the prepayment now. */
  onConfirm?: () => void;
  /** The start of the pills' view identifiers. */
  testID?: string;
}

/** How an order is handed over and paid; an ordinary cash order has nothing to say. */
export function PaymentPills({ order, onConfirm, testID }: Props) {
  const pills = paymentPills(order);
  if (pills.length === 0) return null;
  // Without onConfirm the awaiting pill still shows, but no button follows it. The confirm sheet
  // relies on this: it passes no handler because it has its own button.
  const awaited = pills.some((pill) => pill.key === 'awaiting');
  return (
    <PillRow>
      {pills.map(({ key, ...pill }) => (
        <Pill key={key} {...pill} testID={`${testID ?? `pay-${order.id}`}-${key}`} />
      ))}
      {awaited && onConfirm && <ConfirmButton order={order} onPress={onConfirm} />}
    </PillRow>
  );
}

/**
 * The button is at least 30 high, and 8 more above and below bring its touch area to at least 46
 * without making the row taller.
 */
const reach = { top: 8, bottom: 8 };

function ConfirmButton({ order, onPress }: { order: Order; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={`تأكيد الدفع للطلب ${order.order_no}`}
      testID={`confirm-payment-${order.id}`}
      hitSlop={reach}
      onPress={onPress}
      style={({ pressed }) => ({
        ...rtlRow,
        gap: 5,
        minHeight: 30,
        paddingHorizontal: 12,
        borderRadius: 15,
        backgroundColor: colors.action,
        opacity: pressed ? 0.75 : 1,
      })}
    >
      <Icon name="checkc" size={14} color="#fff" />
      <Text style={{ fontSize: 12.5, fontWeight: '700', color: '#fff' }}>تأكيد الدفع</Text>
    </Pressable>
  );
}
