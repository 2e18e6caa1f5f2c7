/*
 * Draws one transfer that still awaits its receiver as a dashed, pressable card: who gets it,
 * since when it has waited, and how much. It keeps no state and asks for nothing itself; the
 * record, the formatter and the press handler all come from the caller.
 */
import { Pressable, View } from 'react-native';
import { clock } from '@/domain/damascus';
import type { AmountFormat } from '@/domain/money';
import type { PeerTransfer } from '@/domain/records/peer';
import { figures } from '@/kit/finance/figures';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  /**
   * Just three fields are asked for, so the record's id is not here: a handler that opens this
   * very transfer must already hold it.
   */
  transfer: Pick<PeerTransfer, 'receiver_name' | 'amount' | 'created_at'>;
  m: AmountFormat;
  onPress?: () => void;
}

/** Cash on its way to a colleague: still on the captain's custody until it is accepted. */
export function WaitingTransfer({ transfer, m, onPress }: Props) {
  const { colors, s } = useTheme();
  const { receiver_name: receiver, created_at: sentAt } = transfer;
  // Formatted once for both the figure and the spoken label, so the two cannot differ, and a
  // formatter that masks the amount on screen masks it for a screen reader too.
  const amount = m(transfer.amount);
  return (
    <Pressable
      role="button"
      aria-label={`تحويل عهدة إلى ${receiver}، ${amount}، بانتظار استلامه`}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          gap: 12,
          padding: 14,
          borderRadius: 18,
          borderWidth: 1.5,
          borderStyle: 'dashed',
          borderColor: colors.accent,
          backgroundColor: colors.warningFill,
          opacity: pressed ? 0.8 : 1,
        },
      ]}
    >
      <Icon name="hourglass" size={24} color={colors.warning} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>تحويل عهدة لكابتن</Text>
        <Text style={[s.muted, { fontSize: 12 }]}>
          {`إلى ${receiver} · بانتظار استلامه منذ ${clock(sentAt)}`}
        </Text>
      </View>
      <View style={{ alignItems: 'flex-end', gap: 4 }}>
        <Text style={{ fontSize: 15, fontWeight: '700', ...figures }}>{amount}</Text>
        <StatusBadge tone="warning" label="محجوز" />
      </View>
    </Pressable>
  );
}
