/*
 * Draws the receipt of a recorded carrier payment: its number, carrier and day, the count of its
 * parcels, the expected and received amounts, and the difference. Nothing is fetched or kept here.
 * Amounts go through the formatter that the caller passes in, so the caller decides whether they
 * are masked.
 */
import { View } from 'react-native';
import { ordersWord } from '@/domain/carriers/carrier-settlement';
import type { AmountFormat } from '@/domain/money';
import type { CarrierPayment } from '@/domain/records/carrier';
import { carrierDay } from '@/finance/carriers/widgets/carrier-day';
import { Difference } from '@/finance/carriers/widgets/difference';
import { Line } from '@/finance/carriers/widgets/line';
import { Icon } from '@/ui/icons/icon';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** The payment as the server recorded it. */
export function RecordedPayment({ payment, m }: { payment: CarrierPayment; m: AmountFormat }) {
  const { colors, s } = useTheme();
  // A payment that comes without items counts as having none, where items.length would otherwise
  // throw. The default steps in for undefined, not for null.
  const { payment_no, company_name, received_on, items = [] } = payment;
  // The difference is read from the payment and not worked out from the two amounts above it, so
  // the receipt shows what was recorded.
  return (
    <Entrance>
      <View testID="recorded-payment" style={{ gap: 12 }}>
        <View style={{ alignItems: 'center', gap: 6 }}>
          <View style={{ padding: 16, borderRadius: 34, backgroundColor: colors.successFill }}>
            <Icon name="checkc" size={36} color={colors.green} />
          </View>
          <Text style={{ fontSize: 19, fontWeight: '700', textAlign: 'center' }}>
            {`دفعة #${payment_no} · ${company_name}`}
          </Text>
          <Text style={[s.muted, { textAlign: 'center' }]}>
            {`${carrierDay(received_on)} · ${ordersWord(items.length)}`}
          </Text>
        </View>
        <View>
          <Line label="الصافي المتوقع" value={m(payment.expected_net)} />
          <Line strong label="المبلغ المقبوض" value={m(payment.received_amount)} />
        </View>
        <Difference centred difference={payment.difference} m={m} />
        <Text style={[s.muted, { textAlign: 'center' }]}>
          صارت طلبات الدفعة «مقبوضة». رصيد الشحن للإدارة لا يتغير بها؛ تسدده للإدارة كالمعتاد.
        </Text>
      </View>
    </Entrance>
  );
}
