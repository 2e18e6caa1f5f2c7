/*
 * Draws one movement of the custody as a pressable row: the mark of its kind, the title with the
 * signed amount, then a line of facts with the balance after it. Where the source is 'backfill', a
 * badge stands in the place of that balance. The same record is also put into one spoken sentence,
 * since the aria-label replaces the texts inside the row for screen readers.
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
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  r: CustodyRow;
  m: AmountFormat;
  onPress: () => void;
}

/** One movement of the custody in the finance centre. */
export function FeedRow({ r, m, onPress }: Props) {
  const { colors, s } = useTheme();
  const { kind, title, at, after, party, scope, source } = r;
  const amount = Number(r.amount);
  // Written without a sign, because the sign is added separately: by signedMoney on screen, and as
  // a word for increase or decrease in the spoken text.
  const size = m(Math.abs(amount));
  // The scope test gives false for anything but shipping; the filter drops it together with an
  // empty reference or party, so no separator is left standing alone.
  const facts = [clock(at), scope === 'shipping' && 'شحن', refOf(r), party].filter(Boolean).join(' · ');
  // Amounts pass through m here as well, so a mask on the screen holds for what is read aloud too.
  const spoken = [
    title,
    party,
    `${amount > 0 ? 'زيادة' : 'نقص'} ${size}`,
    clock(at),
    `الرصيد بعدها ${m(after)}`,
  ];
  return (
    <Pressable
      role="button"
      aria-label={spoken.filter(Boolean).join('، ')}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          gap: 10,
          minHeight: 60,
          paddingVertical: 10,
          paddingHorizontal: 14,
          backgroundColor: pressed ? colors.soft : undefined,
        },
      ]}
    >
      <KindMark kind={kind} size={40} />
      <View style={{ flex: 1 }}>
        <View style={[s.row, besideAmount.row]}>
          <Text numberOfLines={2} style={[besideAmount.words, { fontSize: 15, fontWeight: '700' }]}>
            {title}
          </Text>
          <Text style={[besideAmount.amount, { fontSize: 15, fontWeight: '700', ...figures }]}>
            {signedMoney(signOf(amount), size)}
          </Text>
        </View>
        <View style={[s.row, { flexWrap: 'wrap', rowGap: 0 }]}>
          <Text numberOfLines={1} style={[s.muted, { fontSize: 12 }]}>
            {facts}
          </Text>
          {/* At the end of the line, or of one of its own where the facts need the whole width. */}
          <View style={{ marginRight: 'auto' }}>
            {source === 'backfill' ? (
              <StatusBadge tone="neutral" label="مُرحّل" />
            ) : (
              <Text style={[s.muted, { fontSize: 12, ...figures }]}>{`الرصيد ${m(after)}`}</Text>
            )}
          </View>
        </View>
      </View>
    </Pressable>
  );
}
