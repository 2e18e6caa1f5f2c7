/*
 * Lists the few stops that follow the current order as a vertical route, with a link to the full
 * queue when it holds more than fits. `NextUp` cuts the stops from the queue and tells each `Stop`
 * whether it is at an end, and `Rail` uses this to draw the connecting line. The queue must arrive
 * in working order, as it is not sorted here.
 */
import { Pressable, View } from 'react-native';
import { money } from '@/domain/money';
import { cashDue, walletPaid } from '@/domain/orders/order-payment';
import { statuses } from '@/domain/orders/order-status';
import type { Order } from '@/domain/records/order';
import { Press } from '@/ui/motion/press';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** The stops of the way, one dot each. */
function Rail({ isFirst, isLast }: { isFirst: boolean; isLast: boolean }) {
  // The outer half of the line at each end is made transparent rather than removed, because the
  // two equal halves are what keep the dot centred. A lone stop is both first and last and shows
  // only its dot.
  const { colors } = useTheme();
  const line = { flex: 1, width: 2 };
  return (
    <View style={{ width: 16, alignItems: 'center' }}>
      <View style={[line, { backgroundColor: isFirst ? 'transparent' : colors.border }]} />
      <View
        style={{ width: 12, height: 12, borderRadius: 6, borderWidth: 2.5, borderColor: colors.primary }}
      />
      <View style={[line, { backgroundColor: isLast ? 'transparent' : colors.border }]} />
    </View>
  );
}

interface StopProps {
  order: Order;
  currency: string;
  isFirst: boolean;
  isLast: boolean;
  onPress: () => void;
}

/**
 * The vertical padding sits on the text columns and not on the pressable row. The rail can then
 * stretch over the full height, so the lines of neighbouring stops meet without a gap.
 */
function Stop({ order, currency, isFirst, isLast, onPress }: StopProps) {
  const { s } = useTheme();
  // The second line shows the address, or else the governorate, or else the status label, so it
  // has something to say even for an order without a place.
  const { order_no, customer_name, customer_address, governorate } = order;
  const { label } = statuses[order.status];
  // Used by both the spoken label and the visible price; a wallet-paid order shows a word in place
  // of the price.
  const amount = money(cashDue(order), currency);
  return (
    <Press
      depth={0.985}
      aria-label={`الطلب ${order_no}، ${customer_name}، ${label}، ${amount}`}
      onPress={onPress}
      style={{ flexDirection: 'row-reverse', gap: 10, paddingHorizontal: 14 }}
    >
      <Rail isFirst={isFirst} isLast={isLast} />
      <View style={{ flex: 1, paddingVertical: 10 }}>
        <Text numberOfLines={1} style={{ fontSize: 15, fontWeight: '700' }}>
          {customer_name}
        </Text>
        <Text numberOfLines={1} style={s.muted}>
          {`#${order_no} · ${customer_address || governorate || label}`}
        </Text>
      </View>
      <View style={{ paddingVertical: 10, alignItems: 'flex-start' }}>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>{walletPaid(order) ? 'مدفوع' : amount}</Text>
        <Text style={s.muted}>{label}</Text>
      </View>
    </Press>
  );
}

interface NextUpProps {
  queue: Order[];
  currency: string;
  onOrder: (order: Order) => void;
  onAll: () => void;
}

/** The stops after the next one. */
export function NextUp({ queue, currency, onOrder, onAll }: NextUpProps) {
  const { colors, s } = useTheme();
  // Index 0 is the current order, so the stops are the ones at 1, 2 and 3. A queue of 4 is thus
  // fully covered and needs no link, while a queue of 6 shows three stops and a link that says 6,
  // counting the current order too. The heading and the card are drawn even without stops, so the
  // caller should mount this from two orders up.
  const stops = queue.slice(1, 4);
  return (
    <View style={{ gap: 10 }}>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text role="heading" style={s.heading}>
          التالي بعده
        </Text>
        {queue.length > 4 && (
          <Pressable
            role="link"
            aria-label={`كل الطلبات المفتوحة، ${queue.length}`}
            hitSlop={10}
            onPress={onAll}
          >
            <Text
              style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}
            >{`الكل (${queue.length})`}</Text>
          </Pressable>
        )}
      </View>
      <View style={[s.card, { padding: 0, paddingVertical: 4 }]}>
        {stops.map((order, index) => (
          <Stop
            key={order.id}
            order={order}
            currency={currency}
            isFirst={index === 0}
            isLast={index === stops.length - 1}
            onPress={() => onOrder(order)}
          />
        ))}
      </View>
    </View>
  );
}
