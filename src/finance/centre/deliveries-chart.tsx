/*
 * Draws a bar for each day of the overview, with its count above and its weekday and date below.
 * The bars share one scale, set by the busiest day, and today stands out by its colour, its weight
 * and its label. The days are laid from right to left in the order they are given, without
 * sorting.
 */
import { View } from 'react-native';
import type { AccountOverview } from '@/domain/records/custody';
import type { Day } from '@/domain/records/vocabulary';
import { dayDate, weekdayName } from '@/finance/widgets/periods';
import { Card } from '@/ui/controls/card';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * What the busiest day adds to a base of 4, so its bar is 50 high. If that day has 10 deliveries,
 * a day with 5 gets 4 + 46 × 5 / 10 = 27, and a day with none keeps the 4 and can still be seen.
 */
const TALLEST = 46;
const NARROWEST = 36;

/**
 * Drops the article and keeps at most three letters, so a name such as 'الثلاثاء' becomes 'ثلا'
 * and fits a narrow column.
 */
const shortWeekday = (day: Day): string => weekdayName(day).replace('ال', '').slice(0, 3);

/** Deliveries, day by day. */
export function DeliveriesChart({ days, today }: { days: AccountOverview['days']; today: Day }) {
  const { colors, s } = useTheme();
  // Number() makes the sum in the heading an addition even if a count arrives as a string, which
  // reduce would otherwise join as text.
  const counts = days.map((day) => Number(day.delivered));
  // The 1 keeps the scale usable: with every count at 0 the division would be 0 / 0, and without
  // days the maximum would be -Infinity.
  const most = Math.max(1, ...counts);
  return (
    <Card testID="deliveries-chart" style={{ gap: 12 }}>
      <View style={s.row}>
        <Text role="heading" style={{ flex: 1, fontWeight: '700' }}>
          {`تسليماتك · آخر ${days.length} أيام`}
        </Text>
        <Text style={s.muted}>{`${counts.reduce((sum, count) => sum + count, 0)} طلب`}</Text>
      </View>
      <RtlStrip fade={colors.card}>
        <View style={{ flexDirection: 'row-reverse', alignItems: 'flex-end' }}>
          {days.map(({ day, delivered }) => {
            const isToday = day === today;
            return (
              <View
                key={day}
                accessible
                role="img"
                aria-label={`${weekdayName(day)} ${dayDate(day)}: ${delivered} طلب`}
                style={{ flex: 1, minWidth: NARROWEST, alignItems: 'center' }}
              >
                <Text style={{ fontSize: 12, textAlign: 'center' }}>{delivered}</Text>
                <View
                  style={{
                    width: 18,
                    height: 4 + (TALLEST * Number(delivered)) / most,
                    marginVertical: 4,
                    borderRadius: 5,
                    backgroundColor: isToday ? colors.accent : colors.soft,
                  }}
                />
                <Text style={{ fontSize: 12, textAlign: 'center', fontWeight: isToday ? '700' : '400' }}>
                  {isToday ? 'اليوم' : shortWeekday(day)}
                </Text>
                <Text style={[s.muted, { fontSize: 11, textAlign: 'center' }]}>{dayDate(day)}</Text>
              </View>
            );
          })}
        </View>
      </RtlStrip>
    </Card>
  );
}
