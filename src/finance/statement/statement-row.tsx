/*
 * Draws one movement in the list: a mark for its kind, its title with a number, its day and time
 * in Damascus, and its signed amount. Each row paints its own background, as the list puts no
 * common card around its items; together with the head and foot they look like one surface.
 */
import { View } from 'react-native';
import { clock, damascusDay } from '@/domain/damascus';
import type { AmountFormat } from '@/domain/money';
import type { CustodyRow } from '@/domain/records/custody';
import { besideAmount } from '@/finance/widgets/beside-amount';
import { KindMark } from '@/finance/widgets/kind-mark';
import { dayDate } from '@/finance/widgets/periods';
import { signedMoney, signOf } from '@/finance/widgets/signed-money';
import { figures } from '@/kit/finance/figures';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  row: CustodyRow;
  /**
   * Leaves out the dividing line on the row that directly follows the head.
   */
  isFirst: boolean;
  m: AmountFormat;
}

/** One movement of a statement. */
export function StatementRow({ row, isFirst, m }: Props) {
  const { colors, s } = useTheme();
  // The sign and the size are shown separately: for -5 the sign is taken from this number and the
  // format gets 5, so the minus is not written twice.
  const amount = Number(row.amount);
  // An order's number goes before a request's. With neither, the title stands without a number
  // sign.
  const number = row.order_no ?? row.request_no;
  return (
    <View style={{ paddingHorizontal: 16 }}>
      {/* Reaches under the next row: between two of them the page would shine through. */}
      <View
        style={{
          position: 'absolute',
          top: 0,
          bottom: -1,
          left: 0,
          right: 0,
          backgroundColor: colors.card,
        }}
      />
      <View
        style={[
          s.row,
          { gap: 10, paddingVertical: 10 },
          !isFirst && { borderTopWidth: 1, borderTopColor: colors.border },
        ]}
      >
        <KindMark kind={row.kind} size={30} />
        <View style={[s.row, besideAmount.row, { flex: 1 }]}>
          <View style={besideAmount.words}>
            <Text numberOfLines={2} style={{ fontSize: 14, fontWeight: '700' }}>
              {number == null ? row.title : `${row.title} #${number}`}
            </Text>
            <Text style={[s.muted, { fontSize: 12 }]}>
              {`${dayDate(damascusDay(row.at))} · ${clock(row.at)}`}
            </Text>
          </View>
          <Text style={[besideAmount.amount, { fontSize: 14, fontWeight: '700', ...figures }]}>
            {signedMoney(signOf(amount), m(Math.abs(amount)))}
          </Text>
        </View>
      </View>
    </View>
  );
}
