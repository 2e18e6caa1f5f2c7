/*
 * Lays out the customer's name and the amount side by side, with the name's column pressable to
 * open the details. The density decides what else stands here: a dense card adds a status dot and
 * a caption below a one-line name, while other cards give the name up to two lines. Both columns
 * derive their line height from the name's size, so their first lines stay level.
 */
import { Pressable, View } from 'react-native';
import { statuses } from '@/domain/orders/order-status';
import type { Order } from '@/domain/records/order';
import type { CardLook } from '@/orders/card/card-look';
import { amountShown, stageOf } from '@/orders/card/card-rules';
import { createdTime } from '@/orders/card/created-time';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { WholeParts } from './whole-parts';

interface Props {
  order: Order;
  currency: string;
  /**
   * Supplies the density and both font sizes. With name 16 and amount 20, the first lines are
   * Math.round(27.2) = 27 high and the caption under the amount gets a top margin of (16 - 20) *
   * 1.7 = -6.8, which pulls it up.
   */
  look: CardLook;
  /**
   * Used for the time in the dense caption only.
   */
  now?: number;
  onDetail: (order: Order) => void;
}

/** Who the order is for and what is collected. */
export function IdentityRow({ order, currency, look, now, onDetail }: Props) {
  const { s, colors } = useTheme();
  const { amount, caption } = amountShown(order, currency);
  const dense = look.density === 'dense';
  return (
    <View style={[s.row, { alignItems: 'flex-start' }]}>
      {dense && <StatusDot order={order} />}
      <Pressable
        role="button"
        aria-label={`تفاصيل الطلب ${order.order_no}`}
        onPress={() => onDetail(order)}
        // The finger has the whole row, which is higher than a name.
        style={({ pressed }) => ({ flex: 1, alignSelf: 'stretch', opacity: pressed ? 0.6 : 1 })}
      >
        <Text
          numberOfLines={dense ? 1 : 2}
          style={{ fontSize: look.name, lineHeight: Math.round(look.name * 1.7), fontWeight: '700' }}
        >
          {order.customer_name}
        </Text>
        {dense && <DenseCaption order={order} now={now} />}
      </Pressable>
      <View style={{ maxWidth: '45%' }}>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={{
            fontSize: fitFont(amount, look.amount),
            lineHeight: Math.round(look.name * 1.7),
            fontWeight: '700',
            fontVariant: ['tabular-nums'],
            color: colors.primary,
            textAlign: 'left',
          }}
        >
          {amount}
        </Text>
        <Text
          // Cut at its end it would tell a wrong number of pieces.
          numberOfLines={2}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          // On one line with the name's caption, whatever the two sizes above them.
          style={[s.muted, { marginTop: (look.name - look.amount) * 1.7, fontSize: 12, textAlign: 'left' }]}
        >
          {caption}
        </Text>
      </View>
    </View>
  );
}

/**
 * The colour alone tells nothing to a screen reader, so the dot carries the status label as its
 * spoken name.
 */
function StatusDot({ order }: { order: Order }) {
  const { colors } = useTheme();
  const { label, tone } = statuses[order.status];
  const backgroundColor = toneColors(colors, tone).ink;
  return (
    <View
      role="img"
      aria-label={label}
      style={{ width: 10, height: 10, borderRadius: 5, marginTop: 9, backgroundColor }}
    />
  );
}

function DenseCaption({ order, now }: { order: Order; now?: number }) {
  const parts = [`#${order.order_no}`, createdTime(order.created_at, now)];
  // The status goes in last, so it is the first part that WholeParts drops when the line is too
  // narrow. An order with a stage leaves it out.
  if (!stageOf(order)) parts.push(statuses[order.status].label);
  return <WholeParts parts={parts} fontSize={12} />;
}
