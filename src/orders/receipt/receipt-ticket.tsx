/*
 * Lays out the slip of one delivered order inside an entrance animation. The collected amount
 * comes from `cashDue`, while the time arrives as finished text from the parent. Two parts depend
 * on the order: the captain's fee appears when it is above zero, and the note on wallet payment
 * when `walletPaid` holds.
 */
import { Easing, View } from 'react-native';
import { money } from '@/domain/money';
import { cashDue, walletPaid } from '@/domain/orders/order-payment';
import type { Order } from '@/domain/records/order';
import { Stamp } from '@/ui/controls/stamp';
import { Ticket, TicketLine, TicketRow } from '@/ui/controls/ticket';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * Starts fast and slows towards the end; made once here, so each render hands on the same
 * function.
 */
const slowing = Easing.out(Easing.cubic);

interface ReceiptTicketProps {
  order: Order;
  currency: string;
  /** When it was delivered, in words. */
  time: string;
}

/** What was delivered and collected. It waits for the mark above it, then slides into place. */
export function ReceiptTicket({ order, currency, time }: ReceiptTicketProps) {
  const { s } = useTheme();
  // The fee goes through `Number` before the comparison, so null counts as 0 and gives no row,
  // just like a fee of zero.
  return (
    <Entrance delay={300} distance={-24} time={700} easing={slowing}>
      <Ticket testID="receipt-ticket" notchesAt="58%">
        <View style={[s.row, { justifyContent: 'space-between' }]}>
          <Text style={{ fontWeight: '700' }}>{`إيصال الطلب #${order.order_no}`}</Text>
          <Stamp label="تم التسليم" />
        </View>
        <Text style={s.muted}>{order.customer_name}</Text>
        <TicketLine />
        <TicketRow strong label="المبلغ المحصّل" value={money(cashDue(order), currency)} />
        {Number(order.delivery_fee) > 0 && (
          <TicketRow label="أجرتك" value={money(order.delivery_fee, currency)} />
        )}
        {walletPaid(order) && (
          <Text style={s.muted}>
            المنتجات والتوصيل مدفوعان من الرصيد. خُصمت أجرتك من المبلغ المستحق عليك للشركة.
          </Text>
        )}
        <TicketRow label="الوقت" value={time} />
      </Ticket>
    </Entrance>
  );
}
