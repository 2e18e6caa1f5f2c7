/*
 * Lays out a payment from a carrier: a notice if it was voided, its sums, the difference if there
 * is one, the note and the parcels it covers. It keeps no state and calculates no money; the
 * amounts come from the record and are formatted by m. Each covered parcel is drawn by Item.
 */
import { View } from 'react-native';
import type { AmountFormat } from '@/domain/money';
import type { CarrierPayment, CarrierPaymentItem } from '@/domain/records/carrier';
import { carrierDay } from '@/finance/carriers/widgets/carrier-day';
import { Difference } from '@/finance/carriers/widgets/difference';
import { Line } from '@/finance/carriers/widgets/line';
import { figures } from '@/kit/finance/figures';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  payment: CarrierPayment;
  m: AmountFormat;
}

export function PaymentFacts({ payment, m }: Props) {
  const { colors, s } = useTheme();
  // A payment without items counts as an empty list, so the heading shows 0 instead of failing.
  // voided_at decides both the notice and the wording of that heading.
  const { difference, note, items = [], voided_at, void_reason } = payment;
  // The difference is compared as a number, so a text such as "0.00" hides the row, while a value
  // of either sign shows it.
  return (
    <>
      {voided_at && (
        <View style={{ padding: 14, borderRadius: 16, backgroundColor: colors.soft }}>
          <Text>{`أُلغيت في ${carrierDay(voided_at)}: ${void_reason ?? ''}`}</Text>
        </View>
      )}
      <View>
        <Line label="الشركة" value={payment.company_name} />
        <Line label="تاريخ القبض" value={carrierDay(payment.received_on)} />
        <Line label="مجموع الطلبات" value={m(payment.gross_amount)} />
        <Line label="رسوم الشركة" value={m(payment.fees_total)} />
        <Line label="الصافي المتوقع" value={m(payment.expected_net)} />
        <Line strong label="المبلغ المقبوض" value={m(payment.received_amount)} />
      </View>
      {Number(difference) !== 0 && <Difference difference={difference} m={m} />}
      {note && <Text style={s.muted}>{`ملاحظة: ${note}`}</Text>}
      <Text role="heading" style={{ fontWeight: '700' }}>
        {`${voided_at ? 'الطلبات التي كانت فيها' : 'الطلبات'} (${items.length})`}
      </Text>
      <View>
        {items.map((item) => (
          <Item key={item.order_id} item={item} m={m} />
        ))}
      </View>
    </>
  );
}

/**
 * The net is read from the record and not worked out from the amount and fee beside it. Rows are
 * keyed by order_id, which has to be unique within a payment.
 */
function Item({ item, m }: { item: CarrierPaymentItem; m: AmountFormat }) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { gap: 12, paddingVertical: 8, borderTopWidth: 1, borderTopColor: colors.border }]}>
      <View style={{ flex: 1 }}>
        <Text numberOfLines={1}>{`#${item.order_no} · ${item.customer_name}`}</Text>
        <Text style={[s.muted, figures, { fontSize: 12 }]}>
          {`${m(item.cod_amount)} − رسوم ${m(item.fee)}`}
        </Text>
      </View>
      <Text style={{ flexShrink: 0, fontWeight: '700', ...figures }}>{m(item.net)}</Text>
    </View>
  );
}
