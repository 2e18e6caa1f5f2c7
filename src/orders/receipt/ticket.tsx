/*
 * Draws the receipt of one delivery as a paper slip with notched sides and a tilted stamp. One
 * animated container holds it all, so notches, stamp and rows fade and slide in together. Amounts
 * are worked out from the order here, while the time comes in as finished text.
 */
import { useEffect } from 'react';
import { Animated, Easing, View } from 'react-native';
import { money } from '@/domain/money';
import { cashDue, walletPaid } from '@/domain/orders/order-payment';
import type { Order } from '@/domain/records/order';
import { between } from '@/kit/motion/between';
import { native } from '@/kit/motion/timing';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * The diameter of a notch; its offsets and radius are halves of it.
 */
const NOTCH = 24;

/** Waits for the mark above it, then slides into place. */
function useArrival() {
  const motion = useMotion();
  // Without motion the value starts at 1, so the slip is in place from the first frame.
  const arrival = useAnimatedValue(motion ? 0 : 1);
  useEffect(() => {
    // Without motion this still runs, with no delay or duration, which also brings a slip to its
    // end if motion is switched off on the way.
    const arrive = Animated.timing(arrival, {
      toValue: 1,
      delay: motion ? 300 : 0,
      duration: motion ? 700 : 0,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: native,
    });
    arrive.start();
    return () => arrive.stop();
  }, [arrival, motion]);
  // One value drives both: at 0.5 the slip is half visible and 12 above its place.
  return { opacity: arrival, transform: [{ translateY: between(arrival, -24, 0) }] };
}

interface TicketProps {
  order: Order;
  currency: string;
  /** When it was delivered, in words. */
  time: string;
}

/** What was delivered and collected, on a slip with a stamp. */
export function Ticket({ order, currency, time }: TicketProps) {
  const { colors, s } = useTheme();
  const arrival = useArrival();
  // The fee row needs a number above zero, so a fee of null or 0 shows none.
  return (
    <Animated.View
      testID="receipt-ticket"
      style={[{ gap: 10, padding: 18, borderRadius: 20, backgroundColor: colors.bg }, arrival]}
    >
      <Notch side="left" />
      <Notch side="right" />
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text style={{ fontWeight: '700' }}>{`إيصال الطلب #${order.order_no}`}</Text>
        <Stamp />
      </View>
      <Text style={s.muted}>{order.customer_name}</Text>
      <View style={{ borderTopWidth: 1.5, borderStyle: 'dashed', borderColor: colors.border }} />
      <Row label="المبلغ المحصّل" value={money(cashDue(order), currency)} isMain />
      {Number(order.delivery_fee) > 0 && <Row label="أجرتك" value={money(order.delivery_fee, currency)} />}
      {walletPaid(order) && (
        <Text style={s.muted}>
          المنتجات والتوصيل مدفوعان من الرصيد. خُصمت أجرتك من المبلغ المستحق عليك للشركة.
        </Text>
      )}
      <Row label="الوقت" value={time} />
    </Animated.View>
  );
}

/**
 * A circle pushed out by half its width, so half of it covers the edge. The negative top margin
 * puts its centre at 58%: on a slip 300 high that is 174, and the circle reaches from 162 to 186.
 */
function Notch({ side }: { side: 'left' | 'right' }) {
  // Painted in the card colour, so it looks cut out as long as the slip lies on a surface of that
  // colour.
  const { card } = useTheme().colors;
  return (
    <View
      style={{
        position: 'absolute',
        top: '58%',
        [side]: -NOTCH / 2,
        width: NOTCH,
        height: NOTCH,
        marginTop: -NOTCH / 2,
        borderRadius: NOTCH / 2,
        backgroundColor: card,
      }}
    />
  );
}

function Stamp() {
  const { green } = useTheme().colors;
  return (
    <View
      style={{
        paddingHorizontal: 10,
        borderWidth: 2,
        borderRadius: 8,
        borderColor: green,
        transform: [{ rotate: '-8deg' }],
      }}
    >
      <Text style={{ fontSize: 14, fontWeight: '700', color: green }}>تم التسليم</Text>
    </View>
  );
}

/**
 * `tabular-nums` gives digits equal width. When `isMain` is false, the spread adds nothing and the
 * weight stays the default.
 */
function Row({ label, value, isMain = false }: { label: string; value: string; isMain?: boolean }) {
  const { s } = useTheme();
  return (
    <View style={[s.row, { justifyContent: 'space-between' }]}>
      <Text style={s.muted}>{label}</Text>
      <Text
        style={{
          fontSize: isMain ? 20 : 16,
          fontVariant: ['tabular-nums'],
          ...(isMain && { fontWeight: '700' }),
        }}
      >
        {value}
      </Text>
    </View>
  );
}
