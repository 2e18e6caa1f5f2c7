/*
 * Lists what a parcel's sum consists of, one labelled row per amount, ending with the total and
 * the way of payment. The amounts arrive already worked out: nothing is added up here, and money
 * formats each sum with the currency.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import { collectionLine, type ShippingAmounts } from '@/domain/shipping/amounts';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface AmountRowsProps {
  amounts: ShippingAmounts;
  currency: string;
}

interface AmountRowProps {
  label: string;
  value: string;
  note?: string;
  strong?: boolean;
}

/**
 * The outer view is one accessible element whose label joins name, value and note, so a screen
 * reader speaks the row as a whole instead of stopping at each text.
 */
function AmountRow({ label, value, note, strong = false }: AmountRowProps) {
  const { s } = useTheme();
  return (
    <View accessible aria-label={note ? `${label} ${value}، ${note}` : `${label} ${value}`}>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text style={[s.muted, { flexShrink: 0 }]}>{label}</Text>
        <Text
          numberOfLines={1}
          style={{
            fontSize: strong ? 16 : 14,
            fontWeight: strong ? '700' : '400',
            textAlign: 'left',
            fontVariant: ['tabular-nums'],
          }}
        >
          {value}
        </Text>
      </View>
      {note && <Text style={[s.muted, { fontSize: 12 }]}>{note}</Text>}
    </View>
  );
}

/** What the sum of a parcel is made of, and how it is paid. */
export function AmountRows({ amounts, currency }: AmountRowsProps) {
  const { products, shipping, collection, total, prepaid, method } = amounts;
  // The prepaid flag is turned back into a payment method, which collectionLine needs next to the
  // fee. No line from it means no row. Its note is shown just for an amount of 0, to explain the
  // zero; a fee above that stands without one.
  const fee = collectionLine({
    payment_method: prepaid ? 'shamcash_prepaid' : 'cash',
    collection_fee: collection,
  });
  return (
    <View style={{ gap: 2 }}>
      <AmountRow label="قيمة المنتجات" value={money(products, currency)} />
      <AmountRow label="أجرة الشحن" value={money(shipping, currency)} />
      {fee && (
        <AmountRow
          label="رسوم التحصيل"
          value={money(fee.amount, currency)}
          note={fee.amount === 0 ? fee.note : undefined}
        />
      )}
      <AmountRow strong label="الإجمالي" value={money(total, currency)} />
      <AmountRow label="الدفع" value={method} />
    </View>
  );
}
