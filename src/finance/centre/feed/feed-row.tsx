import { Pressable, View } from 'react-native';
import { clock } from '@/domain/damascus';
import type { CustodyRow } from '@/domain/records/custody';
import type { AmountFormat } from '@/finance/widgets/amount-format';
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
  const size = m(Math.abs(amount));
  // A name that does not fit goes to the next line as a whole.
  const name = party?.replace(/ /g, '\u00a0');
  const facts = [clock(at), scope === 'shipping' && 'شحن', refOf(r), name].filter(Boolean).join(' · ');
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
        <View style={s.row}>
          <Text numberOfLines={2} style={{ flex: 1, fontSize: 15, fontWeight: '700' }}>
            {title}
          </Text>
          <Text style={{ flexShrink: 0, fontSize: 15, fontWeight: '700', ...figures }}>
            {signedMoney(signOf(amount), size)}
          </Text>
        </View>
        <View style={[s.row, { alignItems: 'flex-start' }]}>
          <Text numberOfLines={2} style={[s.muted, { flex: 1, fontSize: 12 }]}>
            {facts}
          </Text>
          {source === 'backfill' ? (
            <StatusBadge tone="neutral" label="مُرحّل" />
          ) : (
            <Text style={[s.muted, { flexShrink: 0, fontSize: 12, ...figures }]}>{`الرصيد ${m(after)}`}</Text>
          )}
        </View>
      </View>
    </Pressable>
  );
}
