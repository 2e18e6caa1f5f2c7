/*
 * Draws one transfer of the list as a pressable card: the other party, reference and date, then
 * the amount or the pieces with the status, and at the foot a hint when something is awaited. The
 * hint is worked out by hintOf from the status, the allowed actions and handed_over, and its row
 * is left out when that gives null. The card keeps no state of its own and reports a press through
 * open.
 */
import { Pressable, View } from 'react-native';
import { damascusDate } from '@/domain/date-text';
import { isolated } from '@/domain/isolated';
import type { IconName } from '@/domain/looks';
import { maskedAmount } from '@/domain/money';
import type { PeerTransfer } from '@/domain/records/peer';
import { peerKindName, peerLook } from '@/peers/rules/vocabulary';
import { PeerRecipientMark } from '@/peers/widgets/peer-recipient-mark';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';

interface PeerRowProps {
  row: PeerTransfer;
  hidden: boolean;
  busy: boolean;
  open: () => void;
}

interface Hint {
  icon: IconName;
  color: string;
  text: string;
}

/** What the transfer waits for. */
function hintOf({ status, actions, handed_over }: PeerTransfer, colors: Palette): Hint | null {
  // A dispute is tested first because the next line ends every status other than pending.
  if (status === 'disputed') return { icon: 'note', color: colors.warning, text: 'الحجز قائم حتى المطابقة' };
  if (status !== 'pending') return null;
  const inbox = { icon: 'inbox', color: colors.primary } as const;
  // Being able to accept wins over handed_over: a pending transfer with both asks the reader to
  // confirm, while one with handed_over alone says that the receiver's confirmation is awaited.
  // With neither there is no hint.
  if (actions.includes('accept')) return { ...inbox, text: 'راجع الاستلام الفعلي ثم أكّد' };
  return handed_over ? { ...inbox, text: 'تم التسليم الفعلي · بانتظار تأكيد المستلم' } : null;
}

/**
 * units 12 and item_count 3 give "12 قطعة · 3 منتجات". The counts are put in as they are, so the
 * nouns keep one form for every number.
 */
export const piecesOf = ({ units, item_count }: Pick<PeerTransfer, 'units' | 'item_count'>): string =>
  `${units} قطعة · ${item_count} منتجات`;

export function PeerRow({ row, hidden, busy, open }: PeerRowProps) {
  const { colors, s } = useTheme();
  // The name on the far side of the transfer; it feeds the label, the mark and the title.
  const other = row.is_sender ? row.receiver_name : row.sender_name;
  const look = peerLook(row.status);
  const hint = hintOf(row, colors);
  const isCash = row.kind === 'cash';
  return (
    <Pressable
      role="button"
      aria-label={`${peerKindName(row.kind)} ${row.reference}، ${look.label}، ${other}`}
      aria-disabled={busy}
      disabled={busy}
      onPress={open}
      style={({ pressed }) => [s.card, { gap: 10, padding: 14 }, pressed && { backgroundColor: colors.soft }]}
    >
      <View style={[s.row, { gap: 12 }]}>
        <PeerRecipientMark name={other} size={42} />
        <View style={{ flex: 1 }}>
          <Text style={{ fontWeight: '700' }}>{`${row.is_sender ? 'إلى' : 'من'} ${other}`}</Text>
          <Text style={[s.muted, { fontSize: 12 }]}>
            {`${isolated(row.reference)} · ${damascusDate(row.created_at)}`}
          </Text>
        </View>
        <Icon name={isCash ? 'wallet' : 'box'} size={20} color={colors.muted} />
      </View>
      <View style={[s.row, { flexWrap: 'wrap', justifyContent: 'space-between' }]}>
        <Text
          numberOfLines={1}
          style={[{ fontVariant: ['tabular-nums'] }, isCash && { fontSize: 18, fontWeight: '700' }]}
        >
          {isCash ? maskedAmount(hidden, row.currency)(row.amount) : piecesOf(row)}
        </Text>
        <View style={{ flexShrink: 0 }}>
          <StatusBadge {...look} />
        </View>
      </View>
      {hint && (
        <View style={[s.row, { paddingTop: 8, borderTopWidth: 1, borderTopColor: colors.border }]}>
          <Icon name={hint.icon} size={16} color={hint.color} />
          <Text style={{ flex: 1, fontSize: 13, color: hint.color }}>{hint.text}</Text>
          <View style={{ transform: [{ rotate: '90deg' }] }}>
            <Icon name="chev" size={16} color={colors.muted} />
          </View>
        </View>
      )}
    </Pressable>
  );
}
