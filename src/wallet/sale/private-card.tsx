/*
 * Draws an open private sale as a card with its facts and a button to mark it delivered. The order
 * gives the texts, while `isLeaving` switches the badge and takes the button away. Position and
 * opacity aren't decided here: the card hands its motion props and a way to measure itself to the
 * motion hook, and puts the style and layout handler it gets back on its outermost view.
 */
import { useRef } from 'react';
import { Animated, Pressable, View } from 'react-native';
import type { Host } from '@/contract/host';
import { date } from '@/domain/date-text';
import { money } from '@/domain/money';
import { piecesOf, productName } from '@/domain/orders/order-items';
import type { Order } from '@/domain/records/order';
import { unbroken } from '@/domain/unbroken';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { profitOf } from './private-entries';
import { type CardMotion, useCardMotion } from './use-card-motion';

/**
 * The same for each card of the section, which takes these props itself and passes them on
 * unchanged.
 */
export interface PrivateCardActions {
  /** No status may be changed now. */
  busy: boolean;
  /** What the captain is after stands elsewhere on the screen. */
  isAside: boolean;
  onDeliver: (order: Order) => void;
  onOpen: (order: Order) => void;
}

/**
 * `card` is left out of the motion props because the card supplies it from its own ref.
 */
interface PrivateCardProps extends PrivateCardActions, Omit<CardMotion, 'card'> {
  order: Order;
  currency: string;
  measure: Host['measure'];
}

function StateBadge({ isLeaving }: { isLeaving: boolean }) {
  const { colors } = useTheme();
  // One colour for both icon and text, chosen by the same flag as the fill behind them.
  const ink = isLeaving ? colors.green : colors.onAccent;
  return (
    <View
      style={{
        flexDirection: 'row-reverse',
        alignItems: 'center',
        gap: 5,
        paddingHorizontal: 10,
        borderRadius: 14,
        backgroundColor: isLeaving ? colors.successFill : colors.accent,
      }}
    >
      <Icon name={isLeaving ? 'checkc' : 'cart'} size={14} color={ink} />
      <Text style={{ fontSize: 13, fontWeight: '700', color: ink }}>{isLeaving ? 'سُلّم' : 'معك'}</Text>
    </View>
  );
}

function Facts({ order, currency, isLeaving }: Pick<PrivateCardProps, 'order' | 'currency' | 'isLeaving'>) {
  const { s } = useTheme();
  // A profit of zero or less adds no third fact: 600 gives pieces, date and profit, 0 only the
  // first two.
  const profit = profitOf(order);
  const facts = [`${piecesOf(order)} قطعة`, date(order.created_at)];
  if (profit > 0) facts.push(`ربحك ${money(profit, currency)}`);
  return (
    <>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text style={{ fontWeight: '700' }}>{`طلب خاص #${order.order_no}`}</Text>
        <StateBadge isLeaving={isLeaving} />
      </View>
      <Text numberOfLines={2} style={{ fontSize: 14 }}>
        {order.order_items.map((item) => `${productName(item)} ×${item.qty}`).join('، ')}
      </Text>
      <View style={[s.row, { flexWrap: 'wrap', justifyContent: 'space-between' }]}>
        <Text style={s.muted}>{facts.map(unbroken).join(' · ')}</Text>
        <Text
          numberOfLines={1}
          style={{ flexShrink: 0, fontSize: 18, fontWeight: '700', fontVariant: ['tabular-nums'] }}
        >
          {money(order.total, currency)}
        </Text>
      </View>
    </>
  );
}

/** One open private sale: it may fly in from the cart, and leaves when it is done. */
export function PrivateCard({
  order,
  currency,
  busy,
  isAside,
  measure,
  onDeliver,
  onOpen,
  ...moves
}: PrivateCardProps) {
  // The delivery button stands beside the pressable facts and not inside them, so pressing it
  // doesn't open the order as well. It goes as soon as the card is leaving, so a delivery can't be
  // asked for again during the way out.
  const { colors, s } = useTheme();
  // `moves` is whatever the named props leave over. It is read here for the flag and passed on
  // whole, so a new motion prop reaches the hook without a change here.
  const { isLeaving } = moves;
  // Must sit on the animated view itself, which is kept from being collapsed so that there is a
  // native view to measure.
  const card = useRef<View>(null);
  // Given as a function because the ref is still empty during the first render; measuring waits
  // until the hook asks.
  const { style, onLayout } = useCardMotion({ ...moves, card: () => measure(card) });
  return (
    <Animated.View ref={card} collapsable={false} onLayout={onLayout} style={style}>
      <View style={[s.card, { gap: 10, padding: 14, borderColor: colors.accent }]}>
        <Pressable
          role="button"
          aria-label={`طلب خاص رقم ${order.order_no}، ${piecesOf(order)} قطعة، ${money(order.total, currency)}`}
          onPress={() => onOpen(order)}
          style={({ pressed }) => ({ gap: 4, opacity: pressed ? 0.7 : 1 })}
        >
          <Facts order={order} currency={currency} isLeaving={isLeaving} />
        </Pressable>
        {!isLeaving && (
          <Button
            outline={isAside}
            icon="checkc"
            label="تم التسليم"
            disabled={busy}
            onPress={() => onDeliver(order)}
          />
        )}
      </View>
    </Animated.View>
  );
}
