/*
 * Draws one movement as a pressable card: its kind, title, party and signed amount above, and the
 * balance before and after it below. The amounts are formatted once by the caller's format and
 * used again in the spoken label, so what is read aloud matches what is drawn. The row holds no
 * state; the caller sets its opacity and decides what a press opens.
 */
import { Pressable, View } from 'react-native';
import { clock } from '@/domain/damascus';
import type { AmountFormat } from '@/domain/money';
import type { CustodyRow } from '@/domain/records/custody';
import { besideAmount } from '@/finance/widgets/beside-amount';
import { KindMark } from '@/finance/widgets/kind-mark';
import { refOf } from '@/finance/widgets/ref-of';
import { signedMoney, signOf } from '@/finance/widgets/signed-money';
import { figures } from '@/kit/finance/figures';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

const MARK = 40;
/**
 * Used with MARK in two places: as the space beside the mark and in the lower line's right padding
 * of 40 + 10 = 50. Both must change together for the balances to stay aligned with the text above.
 */
const GAP = 10;

interface Props {
  r: CustodyRow;
  m: AmountFormat;
  opacity?: number;
  onPress: () => void;
}

/** One movement of the ledger, with the balance before and after it. */
export function LedgerRow({ r, m, opacity, onPress }: Props) {
  const { colors, s } = useTheme();
  const amount = Number(r.amount);
  // Formatted without its sign, which signedMoney adds from signOf. For an amount of -2500 the
  // size comes from 2500, and the spoken label says the direction in words.
  const size = m(Math.abs(amount));
  const isRaise = amount > 0;
  // The balances go through the same format as the amount, so a masked format also covers them in
  // the label for screen readers.
  const before = m(r.before);
  const after = m(r.after);
  const time = clock(r.at);
  // Empty parts are dropped by filter(Boolean) before joining, so a row without a reference leaves
  // no doubled dot between the others.
  const facts = [time, `#${r.seq}`, refOf(r), isRaise ? 'زيادة العهدة' : 'نقص العهدة'];
  return (
    <Pressable
      role="button"
      aria-label={`${r.title}، ${isRaise ? 'زيادة' : 'نقص'} ${size}، ${time}، الرصيد قبل ${before} وبعد ${after}`}
      onPress={onPress}
      style={({ pressed }) => ({
        gap: 6,
        padding: 12,
        opacity,
        borderRadius: 16,
        borderWidth: 1,
        borderColor: colors.border,
        backgroundColor: pressed ? colors.soft : colors.card,
      })}
    >
      <View style={[s.row, { gap: GAP }]}>
        <KindMark kind={r.kind} size={MARK} radius={12} />
        <View style={{ flex: 1 }}>
          <View style={[s.row, besideAmount.row]}>
            <Text numberOfLines={3} style={[besideAmount.words, { fontSize: 15, fontWeight: '700' }]}>
              {r.title}
              {r.party ? <Text style={{ fontSize: 15, color: colors.muted }}>{` · ${r.party}`}</Text> : null}
            </Text>
            <Text style={[besideAmount.amount, { fontSize: 15, fontWeight: '700', ...figures }]}>
              {signedMoney(signOf(amount), size)}
            </Text>
          </View>
          <Text style={[s.muted, { fontSize: 12 }]}>{facts.filter(Boolean).join(' · ')}</Text>
        </View>
      </View>
      <View style={[s.row, { flexWrap: 'wrap', gap: 6, paddingRight: MARK + GAP }]}>
        <Text style={[s.muted, { fontSize: 12 }]}>{`قبل ${before}`}</Text>
        <View style={[s.row, { gap: 6, marginLeft: 'auto' }]}>
          <View style={{ transform: [{ scaleX: -1 }] }}>
            <Icon name="back" size={12} color={colors.muted} />
          </View>
          <Text style={{ fontSize: 12, fontWeight: '700' }}>{`بعد ${after}`}</Text>
        </View>
        {r.scope === 'shipping' && <StatusBadge tone="info" icon="truck" label="رصيد الشحن" />}
        {r.source === 'backfill' && <StatusBadge tone="neutral" label="مُرحّل" />}
      </View>
    </Pressable>
  );
}
