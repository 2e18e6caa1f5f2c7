/*
 * Shows how the money of a period was paid: a header with the cash and shamcash sums, a bar for
 * the share of cash, and one row per method once unfolded. The header and the bar read the totals,
 * whereas the rows read the methods. Folding is controlled from outside: a press only calls
 * onToggle, and the card changes when open comes back changed.
 */
import { Pressable, View } from 'react-native';
import type { AmountFormat } from '@/domain/money';
import { numberOr } from '@/domain/received-values';
import type { PaymentBreakdown } from '@/domain/records/custody';
import { besideAmount } from '@/finance/widgets/beside-amount';
import { figures } from '@/kit/finance/figures';
import { Card } from '@/ui/controls/card';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Turn } from '@/ui/motion/turn';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  pay: PaymentBreakdown;
  m: AmountFormat;
  open: boolean;
  onToggle: () => void;
}

/** How the customers of a period paid. */
export function PaymentBreakdownCard({ pay, m, open, onToggle }: Props) {
  const { colors, s } = useTheme();
  // awaiting stands apart from the totals, so the card can be on screen with nothing received yet
  // and only its badge to tell of unpaid orders.
  const { totals, awaiting, methods } = pay;
  // Cash as a whole percentage of what was received: 150 of 200 gives 75, and 1 of 3 gives 33. The
  // divisor is at least 1, so when both sums are 0 the share is 0 and not NaN, which would spoil
  // the bar's width and its spoken label. The green part is this share; the background left over
  // stands for the rest received.
  const share = Math.round((100 * Number(totals.cash)) / Math.max(1, Number(totals.received)));
  return (
    <Card testID="payment-breakdown" style={{ gap: 12 }}>
      <Pressable
        role="button"
        aria-label={`طرق الدفع: نقداً ${m(totals.cash)}، شام كاش ${m(totals.shamcash)}`}
        aria-expanded={open}
        onPress={onToggle}
        style={[s.row, { gap: 12 }]}
      >
        <View
          style={{
            width: 44,
            height: 44,
            borderRadius: 22,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: colors.soft,
          }}
        >
          <Icon name="wallet" size={22} />
        </View>
        <View style={{ flex: 1 }}>
          <Text style={{ fontWeight: '700' }}>طرق الدفع</Text>
          <Text style={[s.muted, { fontSize: 12 }]}>
            {`نقداً ${m(totals.cash)} · شام كاش ${m(totals.shamcash)}`}
          </Text>
          {awaiting > 0 && <StatusBadge tone="warning" label={`${awaiting} بانتظار الدفع`} />}
        </View>
        <Turn open={open}>
          <Icon name="chev" size={18} color={colors.muted} />
        </Turn>
      </Pressable>
      <View
        accessible
        role="img"
        aria-label={`نقداً ${share}٪`}
        style={{ height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.infoFill }}
      >
        <View
          style={{
            alignSelf: 'flex-end',
            width: `${share}%`,
            height: 8,
            borderRadius: 4,
            backgroundColor: colors.green,
          }}
        />
      </View>
      {totals.door_orders > 0 && (
        <Text style={[s.muted, { fontSize: 12 }]}>
          {`لباب المنزل: ${totals.door_orders} طلب · أجور إضافية ${m(totals.door_fees)} ضمن أجورك`}
        </Text>
      )}
      {open && (
        <>
          {methods
            .filter((method) => method.orders > 0)
            .map((method) => (
              <Method key={method.method} method={method} m={m} />
            ))}
          <Text style={[s.muted, { fontSize: 12 }]}>
            ثمن المنتجات يبقى على عهدتك للإدارة أياً كانت طريقة الدفع؛ ما وصل إلى شام كاش يُسدَّد كالنقد.
          </Text>
        </>
      )}
    </Card>
  );
}

/**
 * One way of paying, with what was received beside its name and the split between company and
 * wages below. The caller has already left out methods without orders, so no row is drawn for a
 * count of 0.
 */
function Method({ method, m }: { method: PaymentBreakdown['methods'][number]; m: AmountFormat }) {
  const { colors, s } = useTheme();
  const { label, orders, received, company, wages, door_fees } = method;
  // Told as a part of the wages, not as a sum on top: wages of 500 with door fees of 200 read as
  // 500, of which 200 for the door. A missing fee counts as 0 and drops the words along with their
  // leading space.
  const door = numberOr(door_fees, 0) > 0 ? ` (منها لباب المنزل ${m(door_fees)})` : '';
  return (
    <View style={{ paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.border }}>
      <View style={[s.row, besideAmount.row]}>
        <Text
          style={[besideAmount.words, { fontSize: 14, fontWeight: '700' }]}
        >{`${label} · ${orders} طلب`}</Text>
        <Text style={[besideAmount.amount, { fontSize: 14, fontWeight: '700', ...figures }]}>
          {m(received)}
        </Text>
      </View>
      <Text style={[s.muted, { fontSize: 12 }]}>{`للإدارة ${m(company)} · أجورك ${m(wages)}${door}`}</Text>
    </View>
  );
}
