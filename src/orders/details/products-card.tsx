/*
 * Lists an order's products and, beneath them, the amount that is to be collected. Rows come
 * directly from order_items, while the piece count, the cash breakdown and the amount due come
 * from shared helpers. The amounts are all formatted with the currency the parent passes in.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import { piecesOf, productName } from '@/domain/orders/order-items';
import { cashDue } from '@/domain/orders/order-payment';
import type { Order } from '@/domain/records/order';
import { WalletPaidNote } from '@/orders/card/wallet-paid-note';
import { cashParts } from '@/orders/widgets/cash-parts';
import { Accordion } from '@/ui/controls/accordion';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * A row shows the price of a single piece, not multiplied: three pieces at 5 read as ×3 and 5. The
 * amount due comes from cashDue and is not added up from these rows, so a change to the rows
 * leaves it as it was.
 */
export function ProductsCard({ order, currency }: { order: Order; currency: string }) {
  const { colors, s } = useTheme();
  // An empty list of items still shows the totals. The large amount stays on one line and shrinks
  // its font where the width is short, so a long number is not wrapped.
  return (
    <Accordion initiallyOpen testID="order-products" title={`المنتجات (${piecesOf(order)} قطعة)`}>
      {order.order_items.map((item) => (
        <View key={item.id} style={[s.row, { alignItems: 'flex-start' }]}>
          <Text style={{ minWidth: 32, fontWeight: '700', color: colors.primary }}>{`×${item.qty}`}</Text>
          <Text style={{ flex: 1 }}>{productName(item)}</Text>
          <Text style={{ fontVariant: ['tabular-nums'] }}>{money(item.unit_price, currency)}</Text>
        </View>
      ))}
      <View style={{ paddingTop: 8, borderTopWidth: 1, borderTopColor: colors.border, gap: 4 }}>
        <Text style={s.muted}>{cashParts(order, currency)}</Text>
        <View style={[s.row, { justifyContent: 'space-between' }]}>
          <Text>المطلوب</Text>
          <Text
            testID="order-cash-due"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={{ flexShrink: 1, fontSize: 25, fontWeight: '700', fontVariant: ['tabular-nums'] }}
          >
            {money(cashDue(order), currency)}
          </Text>
        </View>
      </View>
      <WalletPaidNote order={order} currency={currency} testID="order-wallet-note" />
    </Accordion>
  );
}
