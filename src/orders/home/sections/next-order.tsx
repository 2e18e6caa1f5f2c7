/*
 * Presents the order at the head of the queue on a gradient card, with its address, note, cash to
 * collect, products, ways to reach the customer and the next status step. `NextOrder` hands parts
 * of the order down to small pieces that only draw, except `Items`, which remembers whether its
 * list is unfolded. Everything sits inside `SwapNext`, which is told the order id. Presses leave
 * through `onOpen`, `onAction` or an outside link; nothing here changes the order itself.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { money } from '@/domain/money';
import { cashDue, walletPaid } from '@/domain/orders/order-payment';
import { statuses } from '@/domain/orders/order-status';
import type { Order, OrderStatus } from '@/domain/records/order';
import { type ContactButton, contactButtons } from '@/orders/card/card-rules';
import { openLink } from '@/orders/card/outside';
import { SwapNext } from '@/orders/home/motion/swap-next';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Press } from '@/ui/motion/press';
import { Turn } from '@/ui/motion/turn';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Who writes to the customer. */
export interface Sender {
  captain: string;
  business: string;
  currency: string;
  country: string;
}

interface NextOrderProps {
  order: Order;
  /**
   * Counts the whole queue, this order included.
   */
  queued: number;
  sender: Sender;
  onOpen: () => void;
  /**
   * Left out, the card has no status button and serves for viewing and contact only.
   */
  onAction?: (status: OrderStatus) => void;
}

const glass = 'rgba(255,255,255,0.14)';
/**
 * Passed to `openLink` as its second argument where this card has nothing to do in response.
 */
const ignore = () => undefined;

function Line({ icon, text }: { icon: 'pin' | 'note'; text: string }) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { gap: 6, alignItems: 'flex-start' }]}>
      <View style={{ paddingTop: 4 }}>
        <Icon name={icon} size={15} color={colors.headerText} />
      </View>
      <Text numberOfLines={2} style={{ flex: 1, fontSize: 14, color: colors.headerText }}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The card always shows the first order, so the position is a fixed 1: a queue of 5 reads "1 من
 * 5". A queue of 1 or less reads as the only order now.
 */
function Header({ order, queued }: Pick<NextOrderProps, 'order' | 'queued'>) {
  const { colors, s } = useTheme();
  const { icon, label } = statuses[order.status];
  return (
    <View style={[s.row, { justifyContent: 'space-between' }]}>
      <Text style={{ fontSize: 13, color: colors.headerText }}>
        {`الطلب التالي · ${queued > 1 ? `1 من ${queued}` : 'الوحيد الآن'}`}
      </Text>
      <View
        style={[
          s.row,
          { gap: 5, minHeight: 28, paddingHorizontal: 10, borderRadius: 14, backgroundColor: glass },
        ]}
      >
        <Icon name={icon} size={14} color="#fff" />
        <Text style={{ fontSize: 12, fontWeight: '700', color: '#fff' }}>{label}</Text>
      </View>
    </View>
  );
}

/**
 * The caption and the figure come from separate rules: `walletPaid` picks the words, `cashDue` the
 * amount. The figure is held to one line and shrinks to fit, because a cut-off sum could be
 * misread.
 */
function Amount({ order, currency }: { order: Order; currency: string }) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { justifyContent: 'space-between' }]}>
      <View style={{ flexShrink: 1 }}>
        <Text style={{ fontSize: 13, color: colors.headerText }}>{`#${order.order_no}`}</Text>
        <Text style={{ fontSize: 13, color: colors.headerText }}>
          {walletPaid(order) ? 'مدفوع من الرصيد · لا تحصيل نقدي' : 'للتحصيل'}
        </Text>
      </View>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={{ fontSize: 25, fontWeight: '700', fontVariant: ['tabular-nums'], color: '#fff' }}
      >
        {money(cashDue(order), currency)}
      </Text>
    </View>
  );
}

function Items({ items }: { items: Order['order_items'] }) {
  const { colors, s } = useTheme();
  // Lives as long as this component stays mounted; a change of `items` alone does not fold the
  // list again.
  const [isOpen, setOpen] = useState(false);
  // A missing quantity counts as 0, and `Number` makes the sum an addition even if a quantity
  // arrives as text. Quantities of 2, 3 and none give 5 pieces.
  const pieces = items.reduce((sum, { qty }) => sum + Number(qty ?? 0), 0);
  // Pieces and products are counted apart: one product with quantity 3 reads as 3 pieces but 1
  // product. Each noun takes its singular form at exactly 1.
  const counted = `${pieces} ${pieces === 1 ? 'قطعة' : 'قطع'} · ${items.length} ${items.length === 1 ? 'منتج' : 'منتجات'}`;
  return (
    <View>
      <Pressable
        role="button"
        aria-label={`${pieces} قطعة في الطلب، ${isOpen ? 'إخفاء' : 'عرض'} المنتجات`}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={[s.row, { minHeight: 44 }]}
      >
        <Icon name="box" size={16} color={colors.headerText} />
        <Text style={{ flex: 1, fontSize: 14, color: '#fff' }}>{counted}</Text>
        <Turn open={isOpen}>
          <Icon name="chev" size={16} color={colors.headerText} />
        </Turn>
      </Pressable>
      {isOpen &&
        items.map(({ id, products, qty }) => (
          <View key={id} style={[s.row, { paddingVertical: 3 }]}>
            <Text numberOfLines={1} style={{ flex: 1, fontSize: 14, color: colors.headerText }}>
              {products?.name ?? ''}
            </Text>
            <Text style={{ fontSize: 14, fontWeight: '700', color: '#fff' }}>{`×${qty}`}</Text>
          </View>
        ))}
    </View>
  );
}

/**
 * A null `link` means that this way of contact is not available: the button stays in place, dimmed
 * and disabled, so the others keep their width. Otherwise `link` is a function, called on the
 * press and not during rendering, so the address is built only when it is needed. `void` marks the
 * result of `openLink` as deliberately not awaited.
 */
const Contact = ({ label, icon, link, customer }: ContactButton & { customer: string }) => (
  <View style={{ flex: 1 }}>
    <Press
      depth={0.92}
      aria-label={`${label} — ${customer}`}
      aria-disabled={link === null}
      disabled={link === null}
      onPress={() => link && void openLink(link(), ignore)}
      style={{
        minHeight: 48,
        flexDirection: 'row-reverse',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 4,
        borderRadius: 16,
        backgroundColor: glass,
        opacity: link === null ? 0.4 : 1,
      }}
    >
      <Icon name={icon} size={16} color="#fff" />
      <Text style={{ fontSize: 13, fontWeight: '700', color: '#fff' }}>{label}</Text>
    </Press>
  </View>
);

/** The order to work on now, with everything that it takes. */
export function NextOrder({ order, queued, sender, onOpen, onAction }: NextOrderProps) {
  // The gradient runs from the top right corner to the bottom left and ends in a different colour
  // in the dark theme.
  const { colors } = useTheme();
  // `||` rather than `??` lets an empty address fall back to the governorate as well as a missing
  // one.
  const place = order.customer_address || order.governorate;
  // Decides the icon, the label and the status sent, which must stay in step. An order in delivery
  // offers 'delivered'; an order in another status offers 'in_delivery'. The caller should
  // therefore pass `onAction` only for orders where that step is allowed.
  const isOnItsWay = order.status === 'in_delivery';
  return (
    <LinearGradient
      testID="today-next"
      colors={[colors.navy, colors.dark ? colors.action : colors.primary]}
      start={{ x: 1, y: 0 }}
      end={{ x: 0, y: 1 }}
      style={{ borderRadius: 24, padding: 18 }}
    >
      <SwapNext id={order.id}>
        <Header order={order} queued={queued} />
        <Pressable
          role="button"
          aria-label={`افتح الطلب ${order.order_no}`}
          onPress={onOpen}
          style={{ gap: 2 }}
        >
          <Text numberOfLines={2} style={{ fontSize: 22, fontWeight: '700', color: '#fff' }}>
            {order.customer_name}
          </Text>
          {place && <Line icon="pin" text={place} />}
        </Pressable>
        {order.note && <Line icon="note" text={order.note} />}
        <Amount order={order} currency={sender.currency} />
        {order.order_items.length > 0 && <Items items={order.order_items} />}
        <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
          {contactButtons(order, null, sender).map((button) => (
            <Contact key={button.label} {...button} customer={order.customer_name} />
          ))}
        </View>
        {onAction && (
          <Button
            accent
            testID="today-primary"
            icon={isOnItsWay ? 'checkc' : 'truck'}
            label={isOnItsWay ? 'تم التسليم' : 'ابدأ التوصيل'}
            onPress={() => onAction(isOnItsWay ? 'delivered' : 'in_delivery')}
          />
        )}
      </SwapNext>
    </LinearGradient>
  );
}
