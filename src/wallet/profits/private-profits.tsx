/*
 * Shows the captain's profit from private sales over a chosen number of days. Picking a period
 * changes the key given to useAnswer, and the matching answer flows into Summary, which splits it
 * into totals, a bar per day and a list of products. One formatter made from the hiding preference
 * and the currency is passed down to all of them, so amounts look alike throughout.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { type AmountFormat, maskedAmount } from '@/domain/money';
import type { SalesSummary } from '@/domain/records/sale';
import { Card } from '@/ui/controls/card';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { Empty } from '@/ui/controls/empty';
import { SummaryLoading } from '@/ui/loading/summary-loading';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { useReadingScale } from '@/wallet/widgets/use-reading-scale';

/**
 * Period lengths in days. The starting state of 30 must be one of these, or no chip would be lit
 * at first.
 */
const periods = [7, 30, 90];
/**
 * Limits the daily bars, not the totals: a 90-day period still sums up in full while its chart
 * lists the last 14 entries.
 */
const SHOWN_DAYS = 14;

interface PrivateProfitsProps {
  /**
   * Called with the chosen number of days; its result is shown under that same number.
   */
  load: (days: number) => Promise<SalesSummary>;
  currency: string;
  hideBalance: boolean;
}

/** What the captain's own sales have brought. */
export function PrivateProfits({ load, currency, hideBalance }: PrivateProfitsProps) {
  const { s } = useTheme();
  const [days, setDays] = useState(30);
  // The key is the period as a string, and answered tells which key the answer belongs to. Right
  // after a switch from 30 to 7, answered can still be '30', and the line below then holds that
  // answer back.
  const { answer, answered, error } = useAnswer(String(days), () => load(days));
  // One period's figures never stand under another.
  const summary = answered === String(days) ? answer : undefined;
  // A function that formats one amount, masked when hideBalance is set. Counts of orders and
  // pieces are not passed through it.
  const amount = maskedAmount(hideBalance, currency);
  // The loading placeholder needs both no summary and no error, so a failed load shows its message
  // without a placeholder that seems to wait on.
  return (
    <ScrollView contentContainerStyle={s.content}>
      <Text role="heading" style={s.pageTitle}>
        أرباحي الخاصة
      </Text>
      <View style={[s.row, { alignItems: 'stretch' }]}>
        {periods.map((period) => (
          <ChoiceChip
            key={period}
            even
            role="button"
            label={`آخر ${period} يومًا`}
            on={period === days}
            onPress={() => setDays(period)}
          />
        ))}
      </View>
      <AlertLine text={error} />
      {summary && <Summary summary={summary} amount={amount} />}
      {!summary && error === '' && <SummaryLoading label="جارٍ تحميل أرباحك" />}
    </ScrollView>
  );
}

interface SummaryProps {
  summary: SalesSummary;
  amount: AmountFormat;
}

function Summary({ summary, amount }: SummaryProps) {
  const { colors, s } = useTheme();
  // open counts private orders not yet delivered, not an amount; it is converted with Number for
  // the comparison, and its line is left out at zero.
  const { profit, orders, pieces, revenue, owed, open, by_day: byDay, products } = summary;
  // Days is drawn just for a non-empty list, and relies on that: the longest of no amounts would
  // be -Infinity and give a useless column width. An empty product list gets a message instead of
  // a blank card.
  return (
    <>
      <Card style={{ gap: 4 }}>
        <Text style={s.muted}>ربحك من الطلبات الخاصة المسلّمة</Text>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          style={{
            fontSize: 30,
            lineHeight: 42,
            fontWeight: '700',
            color: colors.green,
            fontVariant: ['tabular-nums'],
          }}
        >
          {amount(profit)}
        </Text>
        <Text style={s.muted}>
          {`${orders} طلب · ${pieces} قطعة · مبيعات ${amount(revenue)} · عليك للإدارة ${amount(owed)}`}
        </Text>
        {Number(open) > 0 && <Text style={s.muted}>{`${open} طلب خاص لم يُسلَّم بعد`}</Text>}
      </Card>
      {byDay.length > 0 && <Days days={byDay} amount={amount} />}
      {products.length > 0 ? (
        <Products products={products} amount={amount} />
      ) : (
        <Empty title="لا مبيعات خاصة مسلّمة في هذه الفترة" detail="استخدم زر «+» لتسجيل ما تبيعه من مخزونك." />
      )}
    </>
  );
}

function Days({ days, amount }: { days: SalesSummary['by_day']; amount: AmountFormat }) {
  const { colors, s } = useTheme();
  // Column widths grow with the reading scale. At scale 1 a longest amount of 9 characters gives 7
  // × (1 + 9) = 70 for the amount column, the extra one being spare room.
  const scale = useReadingScale();
  // The best day of the whole period sets the full bar, even if it lies outside the days shown:
  // with a best of 200, a profit of 50 fills 25%. The floor of 1 prevents a division by zero when
  // no day brought a profit.
  const most = Math.max(1, ...days.map(({ profit }) => Number(profit)));
  // Takes entries from the end in the order received, so the list must arrive with the latest days
  // last. Of 30 entries the last 14 remain; a shorter list is kept whole.
  const shown = days.slice(-SHOWN_DAYS);
  // Wide enough for the longest amount, so that none is cut and all bars begin and end alike.
  const amountWidth = 7 * scale * (1 + Math.max(...shown.map(({ profit }) => amount(profit).length)));
  return (
    <Card style={{ gap: 10 }}>
      <Text style={{ fontWeight: '700' }}>الربح حسب اليوم</Text>
      {shown.map(({ day, profit }) => (
        <View key={day} accessible aria-label={`${day}: ${amount(profit)}`} style={s.row}>
          <Text style={[s.muted, { width: 80 * scale }]}>{day}</Text>
          <View
            style={{
              flex: 1,
              height: 10,
              borderRadius: 5,
              alignItems: 'flex-end',
              overflow: 'hidden',
              backgroundColor: colors.soft,
            }}
          >
            <View
              style={{
                width: `${(Number(profit) / most) * 100}%`,
                height: 10,
                borderRadius: 5,
                backgroundColor: colors.accent,
              }}
            />
          </View>
          <Text
            numberOfLines={1}
            style={{ width: amountWidth, fontSize: 13, textAlign: 'left', fontVariant: ['tabular-nums'] }}
          >
            {amount(profit)}
          </Text>
        </View>
      ))}
    </Card>
  );
}

/**
 * Lists the products in the order received, without sorting. product_id is the React key, so a
 * product may occur once in the list. The name takes the free width and may wrap, while quantity
 * and profit do not shrink.
 */
function Products({ products, amount }: { products: SalesSummary['products']; amount: AmountFormat }) {
  const { colors, s } = useTheme();
  return (
    <Card>
      <Text style={{ paddingBottom: 6, fontWeight: '700' }}>حسب المنتج</Text>
      {products.map(({ product_id, name, qty, profit }) => (
        <View
          key={product_id}
          style={[s.row, { paddingVertical: 10, borderTopWidth: 1, borderTopColor: colors.border }]}
        >
          <Text style={{ flex: 1 }}>{name}</Text>
          <Text style={[s.muted, { flexShrink: 0 }]}>{`×${qty}`}</Text>
          <Text
            style={{ flexShrink: 0, fontWeight: '700', textAlign: 'left', fontVariant: ['tabular-nums'] }}
          >
            {amount(profit)}
          </Text>
        </View>
      ))}
    </Card>
  );
}
