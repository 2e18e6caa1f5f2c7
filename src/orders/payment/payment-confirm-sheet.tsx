/*
 * Shows a sheet in which the captain confirms that a customer's transfer has arrived. The amount,
 * the pills, the receiving account and the address stand above two ways on: confirming, which runs
 * through useAttempt and hands the result to onDone, and changing the method, which is left to the
 * owner through onChangeMethod. The account is loaded for display only and does not hold back the
 * confirm button.
 */
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import { money } from '@/domain/money';
import { doorLine } from '@/domain/orders/order-address';
import type { Order, PaymentResult } from '@/domain/records/order';
import { findPayment } from '@/domain/traces';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { OrderLine } from '@/orders/widgets/order-line';
import { useAttempt } from '@/ui/hooks/use-attempt';
import { Sheet } from '@/ui/sheet/sheet';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { AccountBox } from './account-box';
import { PaymentPills } from './payment-pills';
import { usePaymentAccount } from './use-payment-account';

interface PaymentConfirmSheetProps {
  order: Order;
  currency: string;
  /** The captain is about to deliver the order. */
  forDelivery?: boolean;
  onClose: () => void;
  /**
   * In the plug this stores the result and may go on to mark the order as delivered.
   */
  onDone: (result: PaymentResult) => void;
  onChangeMethod: () => void;
}

/**
 * Each line also serves as its React key below, so no two lines may be equal.
 */
const consequences = [
  'لا تحصيل عند الباب، والتسليم كالمعتاد.',
  'يبقى ثمن المنتجات على عهدتك للإدارة كالمعتاد، وأجرتك محفوظة.',
  'تُبلَّغ المسوّقة بأن الطلب مدفوع.',
];

/** The customer's transfer has arrived on the captain's own account. */
export function PaymentConfirmSheet({
  order,
  currency,
  forDelivery = false,
  onClose,
  onDone,
  onChangeMethod,
}: PaymentConfirmSheetProps) {
  const { s } = useTheme();
  const account = usePaymentAccount();
  const { alert, send } = useAttempt(onClose);
  // An empty string stands for an order without an address to show, and the address line is then
  // left out.
  const address = doorLine(order.door_address);

  // The third argument tells whether an order shows the confirmed payment: its payment_status must
  // be 'paid'. It has to describe the same outcome as confirmPayment, so a change to one needs a
  // change to the other. The request comes from send and is passed on to the call, not made here.
  const confirm = () =>
    send(
      order.id,
      (request) => api.confirmPayment(order.id, request),
      findPayment(order.id, ({ payment_status }) => payment_status === 'paid'),
      onDone,
    );

  // Only the confirm button goes through send. The outlined one changes nothing on the order and
  // passes control to the owner, so it needs no saving or done label.
  const footer = (
    <>
      <AlertLine text={alert} />
      <StateButton
        testID="payment-confirm"
        label="تأكيد استلام الدفع"
        savingLabel="جارٍ التأكيد…"
        doneLabel="تم تأكيد الدفع"
        icon="checkc"
        onPress={confirm}
      />
      <StateButton
        outline
        testID="payment-open-method"
        label="تغيير طريقة الدفع"
        icon="swap"
        onPress={onChangeMethod}
      />
    </>
  );

  return (
    <Sheet title="تأكيد الدفع" onClose={onClose} footer={footer}>
      <View testID="payment-sheet" style={{ gap: 14 }}>
        <OrderLine order={order} />
        {forDelivery && <BeforeDelivery />}
        <View style={{ alignItems: 'center', gap: 4 }}>
          <Text style={s.muted}>المبلغ المطلوب تحويله</Text>
          <Text style={{ fontSize: 28, fontWeight: '700', fontVariant: ['tabular-nums'] }}>
            {money(order.total, currency)}
          </Text>
          <PaymentPills order={order} testID="payment-sheet" />
        </View>
        <AccountBox account={account} />
        {address !== '' && <Text style={s.muted}>{`العنوان: ${address}`}</Text>}
        <View style={{ gap: 2 }}>
          <Text style={{ fontWeight: '700' }}>بعد التأكيد</Text>
          {consequences.map((line) => (
            <Text key={line} style={s.muted}>
              {`• ${line}`}
            </Text>
          ))}
        </View>
      </View>
    </Sheet>
  );
}

/**
 * Appears above the amount only when the sheet was opened on the way to a delivery. It has no
 * action of its own: the two ways on that it names are the buttons in the footer.
 */
function BeforeDelivery() {
  const { colors, s } = useTheme();
  return (
    <View
      testID="payment-before-delivery"
      style={[s.row, { padding: 12, borderRadius: 14, backgroundColor: colors.warningFill }]}
    >
      <StateGlyph meaning="attention" size={30} />
      <Text style={{ flex: 1, fontWeight: '700', color: colors.warning }}>
        لم يُؤكَّد الدفع المسبق بعد. أكّد استلام التحويل أو غيّر طريقة الدفع قبل التسليم.
      </Text>
    </View>
  );
}
