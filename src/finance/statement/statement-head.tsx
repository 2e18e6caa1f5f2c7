/*
 * Draws the top of an issued statement: a dark band with its kind, a reference to copy, and the
 * captain, days and currency, then the totals and the number of movements. StatementHead hands the
 * statement and the amount format on to Totals, which shows either one line for wages or four
 * Total tiles. Only the upper corners are rounded, because the rows and StatementFoot carry the
 * same card colour on below.
 */
import { View } from 'react-native';
import { statementKinds } from '@/domain/account/statements';
import type { AmountFormat } from '@/domain/money';
import type { IssuedStatement } from '@/domain/records/custody';
import { signedMoney } from '@/finance/widgets/signed-money';
import { figures } from '@/kit/finance/figures';
import { CopyButton } from '@/ui/controls/copy-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  statement: IssuedStatement;
  /** Its days in words. */
  title: string;
  /**
   * Every amount here goes through this format, so the owner can mask them all by passing another
   * one.
   */
  m: AmountFormat;
}

/** The top of an issued statement: what it is about, and what it adds up to. */
export function StatementHead({ statement, title, m }: Props) {
  const { colors, s } = useTheme();
  // The count of rows is the full one, even while the list below shows only the first 20. Empty
  // values among captain, title and currency are dropped before joining, so no separator is left
  // standing alone.
  const { kind, reference, captain, currency, rows } = statement;
  return (
    <View
      testID="statement"
      style={{
        overflow: 'hidden',
        borderTopLeftRadius: 20,
        borderTopRightRadius: 20,
        backgroundColor: colors.card,
      }}
    >
      <View style={{ gap: 6, padding: 16, backgroundColor: colors.navy }}>
        <View style={[s.row, { flexWrap: 'wrap', justifyContent: 'space-between' }]}>
          <Text role="heading" style={{ fontSize: 18, fontWeight: '700', color: '#fff' }}>
            {statementKinds.find(([key]) => key === kind)?.[1]}
          </Text>
          <CopyButton
            value={reference}
            label="رقم الكشف"
            showsValue
            paint={{ ink: '#fff', fill: 'rgba(255,255,255,0.16)' }}
          />
        </View>
        <Text style={{ fontSize: 13, color: 'rgba(255,255,255,0.8)' }}>
          {[captain, title, currency].filter(Boolean).join(' · ')}
        </Text>
      </View>
      <View style={{ gap: 12, padding: 16, paddingBottom: 4 }}>
        <Totals statement={statement} m={m} />
        <Text style={s.muted}>{`${rows.length} حركة`}</Text>
      </View>
    </View>
  );
}

function Totals({ statement, m }: Omit<Props, 'title'>) {
  const { colors, s } = useTheme();
  const { kind, opening, total_in, total_out, closing } = statement;
  // Wages have only a sum, held in total_in, so this returns before any balance or total_out is
  // shown.
  if (kind === 'wages')
    return (
      <View style={[s.row, { padding: 12, borderRadius: 14, backgroundColor: colors.soft }]}>
        <Text style={{ flex: 1 }}>إجمالي الأجور</Text>
        <Text style={{ fontSize: 20, fontWeight: '700', color: colors.green, ...figures }}>
          {m(total_in)}
        </Text>
      </View>
    );
  // The signs of the two middle tiles belong to their place and not to the amount, so total_in and
  // total_out are expected without a sign. The opening and closing balances go through the format
  // as they are.
  return (
    <View style={{ gap: 10 }}>
      <View style={[s.row, { gap: 10 }]}>
        <Total label="الافتتاحي" value={m(opening)} />
        <Total label="الزيادات" value={signedMoney('+', m(total_in))} />
      </View>
      <View style={[s.row, { gap: 10 }]}>
        <Total label="النقص" value={signedMoney('−', m(total_out))} />
        <Total isMain label="الختامي" value={m(closing)} />
      </View>
    </View>
  );
}

/**
 * Takes the amount as finished text. It stays on one line and shrinks to fit, since a tile has
 * only half the width and a wrapped figure would be hard to read. isMain sets the closing balance
 * apart by its background.
 */
function Total({ label, value, isMain = false }: { label: string; value: string; isMain?: boolean }) {
  const { colors, s } = useTheme();
  return (
    <View
      style={{ flex: 1, padding: 12, borderRadius: 14, backgroundColor: isMain ? colors.soft : colors.bg }}
    >
      <Text style={[s.muted, { fontSize: 12 }]}>{label}</Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={{ fontSize: 16, fontWeight: '700', ...figures }}>
        {value}
      </Text>
    </View>
  );
}
