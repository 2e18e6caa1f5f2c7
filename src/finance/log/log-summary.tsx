/*
 * Shows how a period's balance came about: opening, increase, decrease, net change and closing,
 * with a line saying whether these figures agree. The values come from the page's day totals and
 * not from its filtered ones, so filters do not alter the sum. Each figure is formatted first and
 * then laid out by Figure.
 */
import { View } from 'react-native';
import { balanced } from '@/domain/account/account';
import { clock } from '@/domain/damascus';
import type { AmountFormat } from '@/domain/money';
import type { CustodyLogPage } from '@/domain/records/custody';
import { figures } from '@/kit/finance/figures';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  page: CustodyLogPage;
  /** The shown period is today alone. */
  isToday: boolean;
  m: AmountFormat;
}

/** A change of the balance; the mark keeps the sign before the digits, and nothing has none. */
const change = (value: number, m: AmountFormat) =>
  value === 0 ? m(0) : `\u200e${value > 0 ? '+' : '−'}${m(Math.abs(value))}`;

/** The balance of a period from its beginning to its end. */
export function LogSummary({ page, isToday, m }: Props) {
  const { s } = useTheme();
  // The closing balance is called the balance so far only when the page is current and the period
  // is today alone; otherwise it is an end balance.
  const { opening, closing, day, current, as_of } = page;
  // For example, an opening of 100 with 50 in and 20 out has to close at 130.
  const check = balanced(page) ? 'البداية + الزيادة − النقص = النهاية ✓' : 'يُراجع الفرق مع الإدارة';
  // The outgoing total is negated to get its minus sign: 20 becomes -20 and is shown as −20. A
  // total of 0 becomes -0, which still equals 0 and so has no sign.
  return (
    <Card testID="ledger-summary" style={{ gap: 10 }}>
      <View style={[s.row, { flexWrap: 'wrap', alignItems: 'flex-start', rowGap: 10 }]}>
        <Figure label="رصيد البداية" value={m(opening)} />
        <Figure label="الزيادة" value={change(Number(day.in), m)} />
        <Figure label="النقص" value={change(-Number(day.out), m)} />
        <Figure label="صافي التغير" value={change(Number(day.net), m)} />
        <Figure isMain label={current && isToday ? 'الرصيد حتى الآن' : 'رصيد النهاية'} value={m(closing)} />
      </View>
      <Text style={[s.muted, { fontSize: 12 }]}>
        {`${day.count} حركة · ${check} · آخر تحديث ${clock(as_of)}`}
      </Text>
    </Card>
  );
}

/**
 * A basis of 45% lets two figures share a line and grow to fill it, while the main one takes a
 * line of its own. Long amounts shrink to stay on one line.
 */
function Figure({ label, value, isMain = false }: { label: string; value: string; isMain?: boolean }) {
  const { colors, s } = useTheme();
  const main = { padding: 12, borderRadius: 14, backgroundColor: colors.soft };
  return (
    <View style={[{ flexGrow: 1, flexBasis: isMain ? '100%' : '45%' }, isMain && main]}>
      <Text style={[s.muted, { fontSize: 12 }]}>{label}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={{ fontSize: isMain ? 20 : 16, fontWeight: '700', ...figures }}
      >
        {value}
      </Text>
    </View>
  );
}
