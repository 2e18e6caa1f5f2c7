/*
 * Draws a closed request as a compact row: icon, number and name, net amount, then a line of
 * facts. `factsOf` builds that line from the state and from whichever custody figures are there. A
 * cancelled request also shows its stage note as the reason, if it has one.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import type { Withdrawal } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { Card } from '@/ui/controls/card';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { when } from '@/wallet/widgets/when';

function factsOf(row: Withdrawal, currency: string): string {
  // A request without a decision time falls back to the time it was requested.
  const at = when(row.decided_at ?? row.requested_at);
  // Leaves before the fee and custody are read, as a cancelled row tells only its time here.
  if (row.state === 'cancelled') return `ملغى ${at}`;
  const paid = `سُلّم ${at} · أجرتك ${money(row.fee, currency)}`;
  // Catches null and undefined but not 0, so a payout that emptied the custody still shows both
  // figures, such as 36,000 and 0.
  if (row.custody_after == null) return paid;
  return `${paid} · العهدة ${money(row.custody_before, currency)} ← ${money(row.custody_after, currency)}`;
}

/** A request that is paid out, or never will be. */
export function FinishedRow({ row, currency }: { row: Withdrawal; currency: string }) {
  const { colors, s } = useTheme();
  // Whatever is not delivered gets the red icon and a muted amount; the list passes in only
  // delivered and cancelled rows.
  const isPaid = row.state === 'delivered';
  return (
    <Card testID={`pickup-done-${row.request_no}`} style={{ gap: 6, padding: 14 }}>
      <View style={[rtlRow, { gap: 10 }]}>
        <Icon name={isPaid ? 'checkc' : 'xc'} size={22} color={isPaid ? colors.green : colors.red} />
        <Text numberOfLines={2} style={{ flex: 1, fontWeight: '700' }}>
          {`#${row.request_no} · ${row.name}`}
        </Text>
        <Text
          numberOfLines={1}
          style={{
            flexShrink: 0,
            fontWeight: '700',
            textAlign: 'left',
            fontVariant: ['tabular-nums'],
            color: isPaid ? colors.green : colors.muted,
          }}
        >
          {money(row.net, currency)}
        </Text>
      </View>
      <Text style={s.muted}>{factsOf(row, currency)}</Text>
      {row.state === 'cancelled' && row.stage_note && (
        <Text style={{ fontSize: 14, lineHeight: 24 }}>{`السبب: «${row.stage_note}»`}</Text>
      )}
    </Card>
  );
}
