/*
 * Shows the unfolded part of a card: its dates, products, sums, the captain's note and a price
 * change that awaits approval. The sums take one of two paths, for shipped orders and for those
 * paid to the captain, and both return the same shape, so the product list need not know which it
 * got.
 */
import { View } from 'react-native';
import { date } from '@/domain/date-text';
import { money } from '@/domain/money';
import { productName } from '@/domain/orders/order-items';
import { cashDue } from '@/domain/orders/order-payment';
import type { Order, PriceRequest } from '@/domain/records/order';
import { shippingAmounts } from '@/domain/shipping/amounts';
import { isShipping } from '@/domain/shipping/stages';
import { unbroken } from '@/domain/unbroken';
import { cashParts } from '@/orders/widgets/cash-parts';
import { Button } from '@/ui/controls/button';
import { Motion } from '@/ui/controls/motion';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  order: Order;
  currency: string;
  requests: readonly PriceRequest[];
  onDetail: (order: Order) => void;
}

/** The products, the money and what is pending, shown while the card is open. */
export function ExpandedSection({ order, currency, requests, onDetail }: Props) {
  const { s } = useTheme();
  // The list may hold requests of other orders and settled ones. The first pending one for this
  // order is shown, and none gives undefined, which hides the line.
  const request = requests.find(({ order_id, status }) => order_id === order.id && status === 'pending');
  return (
    <Motion identity="open" fill={false}>
      <View style={{ gap: 10 }}>
        <Text
          style={s.muted}
        >{`أُنشئ ${unbroken(date(order.created_at))} · ${unbroken(date(order.status_at))}`}</Text>
        <Products order={order} currency={currency} />
        {order.captain_note && order.status !== 'delivered' && (
          <View>
            <Text style={s.muted}>{`ملاحظتك · ${date(order.captain_note_at || order.status_at)}`}</Text>
            <Text style={{ fontSize: 15 }}>{order.captain_note}</Text>
          </View>
        )}
        {request && <PendingPrice request={request} currency={currency} />}
        <Button outline icon="eye" label="التفاصيل" onPress={() => onDetail(order)} />
      </View>
    </Motion>
  );
}

/**
 * Each line shows quantity times unit price, so 3 pieces at 20,000 read 60,000. `unit_price` goes
 * through `Number` before it is multiplied.
 */
function Products({ order, currency }: { order: Order; currency: string }) {
  const { s, colors } = useTheme();
  const { parts, total } = moneyLines(order, currency);
  return (
    <View style={{ padding: 12, borderRadius: 14, backgroundColor: colors.bg }}>
      {order.order_items.map((item) => (
        <View key={item.id} style={[s.row, { alignItems: 'flex-start', paddingVertical: 2 }]}>
          <Text style={{ minWidth: 28, fontSize: 14, fontWeight: '700', color: colors.primary }}>
            {`×${item.qty}`}
          </Text>
          <Text style={{ flex: 1, fontSize: 14 }}>{productName(item)}</Text>
          <Text style={{ fontSize: 14, fontVariant: ['tabular-nums'] }}>
            {money(Number(item.unit_price) * item.qty, currency)}
          </Text>
        </View>
      ))}
      <View style={[s.hr, { marginVertical: 8 }]} />
      {parts.map((line) => (
        <Text key={line} style={s.muted}>
          {line}
        </Text>
      ))}
      <Text style={{ fontSize: 16, fontWeight: '700' }}>{total}</Text>
    </View>
  );
}

interface MoneyLines {
  /**
   * The texts also serve as list keys, so no two of them may be equal.
   */
  parts: string[];
  total: string;
}

const moneyLines = (order: Order, currency: string): MoneyLines =>
  isShipping(order) ? carriedMoney(order, currency) : cashMoney(order, currency);

function carriedMoney(order: Order, currency: string): MoneyLines {
  const { products, shipping, collection, method, prepaid, total } = shippingAmounts(order);
  // A collection fee of zero is left out of the sentence entirely, not shown as a zero sum.
  const fee = collection ? ` + رسوم التحصيل ${money(collection, currency)}` : '';
  // The payment method is a line of its own. `prepaid` changes the wording of the total, not the
  // sum: a plain total when paid, otherwise what the customer owes the company.
  return {
    parts: [`منتجات ${money(products, currency)} + شحن ${money(shipping, currency)}${fee}`, method],
    total: `${prepaid ? 'الإجمالي' : 'على الزبون للشركة'}: ${money(total, currency)}`,
  };
}

/**
 * Here the total is what `cashDue` says is still to be collected, with its parts named in the line
 * above.
 */
const cashMoney = (order: Order, currency: string): MoneyLines => ({
  parts: [cashParts(order, currency)],
  total: `المطلوب: ${money(cashDue(order), currency)}`,
});

function PendingPrice({ request, currency }: { request: PriceRequest; currency: string }) {
  const { colors } = useTheme();
  // In the right-to-left sentence the old total comes first, and the arrow points on to the new
  // one.
  const change = `${money(request.old_total, currency)} ← ${money(request.new_total, currency)}`;
  return (
    <Text style={{ fontSize: 14, color: colors.warning }}>
      {`بانتظار موافقة الإداري على تعديل السعر: ${change}`}
    </Text>
  );
}
