/*
 * Shows the amount to collect, notes on how the order was paid and a hold control that confirms
 * the delivery, with a cancel button below. It changes no order itself: it reports through
 * onConfirm and onCancel, and the parent answers with pending, readonly and error. The payment
 * checks choose the notes and the wording, while the amount comes from cashDue.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import { cashDue, prepaidPaid, walletPaid } from '@/domain/orders/order-payment';
import type { Preferences } from '@/domain/preferences';
import type { Order } from '@/domain/records/order';
import { WalletPaidNote } from '@/orders/card/wallet-paid-note';
import { Button } from '@/ui/controls/button';
import { HoldToConfirm } from '@/ui/hold/hold-to-confirm';
import { Icon } from '@/ui/icons/icon';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface DeliveryConfirmProps {
  order: Order;
  currency: string;
  prefs: Preferences;
  /**
   * While true, cancelling is disabled and the message about the missing connection is held back.
   */
  pending: boolean;
  /**
   * Disables the hold control but not the cancel button, so the captain can still leave.
   */
  readonly: boolean;
  /**
   * Takes the place of the message about the connection; when empty, that message may show.
   */
  error: string;
  onCancel: () => void;
  onConfirm: () => void;
}

const recorded = 'بعدها تُسجّل العملية في كشف حسابك ويُحدّث الجرد.';

/** The last look before an order counts as delivered: who gets it and what is collected. */
export function DeliveryConfirm({
  order,
  currency,
  prefs,
  pending,
  readonly,
  error,
  onCancel,
  onConfirm,
}: DeliveryConfirmProps) {
  const { colors, s } = useTheme();
  const isPrepaid = prepaidPaid(order);
  // Follows the notes above it: a prepaid or wallet-paid order has nothing to collect at the door,
  // so the sentence speaks of handing over alone. For the rest it also names receiving the money.
  const handed = isPrepaid || walletPaid(order) ? 'تسليم الطلب للمستلمة' : 'تسليم الطلب واستلام المبلغ';
  return (
    <View style={{ gap: 12 }}>
      <Collected order={order} currency={currency} />
      <WalletPaidNote order={order} currency={currency} testID="confirm-delivery-wallet" />
      {isPrepaid && <PrepaidNote fee={money(order.delivery_fee, currency)} />}
      {order.payment_method === 'shamcash_cod' && (
        <Text testID="confirm-delivery-cod" style={{ fontWeight: '700', color: colors.primary }}>
          يُحصّل المبلغ بشام كاش عند التسليم.
        </Text>
      )}
      <Text style={s.muted}>{`أكّد بعد ${handed}. ${recorded}`}</Text>
      <AlertLine text={error || (readonly && !pending ? 'التأكيد يحتاج اتصالاً بالإنترنت.' : '')} />
      <HoldToConfirm
        prefs={prefs}
        pending={pending}
        disabled={readonly}
        onConfirm={onConfirm}
        action="تأكيد التسليم"
        pendingLabel="جارٍ تسجيل التسليم…"
        testID="confirm-delivery-hold"
      />
      <Button outline label="إلغاء" disabled={pending} onPress={onCancel} />
    </View>
  );
}

/**
 * The amount is drawn for any order, also where a note below it says that nothing is collected.
 */
function Collected({ order, currency }: { order: Order; currency: string }) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.card, { gap: 8, backgroundColor: colors.soft }]}>
      <View style={s.row}>
        <Icon name="checkc" size={26} color={colors.primary} />
        <Text style={{ flex: 1, fontWeight: '700' }}>{`${order.customer_name} · #${order.order_no}`}</Text>
      </View>
      <View>
        <Text style={s.muted}>المبلغ المحصّل</Text>
        <Text
          testID="confirm-delivery-amount"
          style={{ fontSize: 24, fontWeight: '700', fontVariant: ['tabular-nums'] }}
        >
          {money(cashDue(order), currency)}
        </Text>
      </View>
    </View>
  );
}

/**
 * Two sums are kept apart here: the price of the products stays on the captain's account although
 * the customer has prepaid, and the fee is the captain's own. The fee arrives already formatted
 * with its currency.
 */
function PrepaidNote({ fee }: { fee: string }) {
  const { colors, s } = useTheme();
  return (
    <View
      testID="confirm-delivery-prepaid"
      style={{ gap: 2, padding: 12, borderRadius: 14, backgroundColor: colors.soft }}
    >
      <Text style={{ fontWeight: '700' }}>مدفوع مسبقاً بشام كاش · لا تحصيل عند الباب</Text>
      <Text style={s.muted}>{`يبقى ثمن المنتجات على عهدتك للإدارة كالمعتاد، وأجرتك ${fee} لك.`}</Text>
    </View>
  );
}
