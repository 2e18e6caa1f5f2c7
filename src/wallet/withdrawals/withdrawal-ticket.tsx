/*
 * Lays out the receipt of a delivered withdrawal: the stamp and request number, what was paid and
 * the fee, then the custody before and after. It calculates nothing and shows the figures as the
 * record has them.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import type { Withdrawal } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { Stamp } from '@/ui/controls/stamp';
import { Ticket, TicketRow } from '@/ui/controls/ticket';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { when } from '@/wallet/widgets/when';

/** What the marketer was paid, and what that left of the captain's cash. */
export function WithdrawalTicket({ r, currency }: { r: Withdrawal; currency: string }) {
  const { colors, s } = useTheme();
  // The custody falls by the payment and the fee together. A receipt with 62,000 paid and a fee of
  // 2,000 goes from 100,000 to 36,000, which is 64,000 less and not 62,000.
  return (
    <Ticket
      testID="withdrawal-receipt"
      style={{ borderWidth: 1.5, borderStyle: 'dashed', borderColor: colors.border }}
    >
      <View style={[rtlRow, { gap: 10 }]}>
        <Icon name="checkc" size={26} color={colors.green} />
        <Text style={{ flex: 1, fontWeight: '700' }}>{`سُلّم طلب القبض #${r.request_no}`}</Text>
        <Stamp label="تم التسليم" turn={-6} />
      </View>
      <TicketRow label="المسوّقة" value={r.name} />
      <TicketRow strong label="المدفوع لها" value={money(r.net, currency)} />
      <TicketRow label="أجرتك" value={money(r.fee, currency)} />
      <View style={{ height: 1, backgroundColor: colors.border }} />
      <TicketRow label="عهدتك قبل" value={money(r.custody_before, currency)} />
      <TicketRow strong label="عهدتك بعد" value={money(r.custody_after, currency)} />
      <Text style={s.muted}>{when(r.delivered_at)}</Text>
    </Ticket>
  );
}
