/*
 * Draws the deliveries of the week as seven bars with their total. The counts come from
 * deliveriesOfWeek, and each bar is scaled against the busiest day. A screen reader gets the whole
 * chart as one label built from the days' full names.
 */
import { View } from 'react-native';
import type { Order } from '@/domain/records/order';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { deliveriesOfWeek } from './week';

/**
 * A full bar takes 72 of the 120, which leaves 48 for the count above it and the label below.
 */
const BAND = 120;
const HIGHEST = 72;
/**
 * A day without deliveries still shows a stub of this height.
 */
const LOWEST = 4;

/** How many orders were delivered on each of the last seven days. */
export function WeekBars({ orders, now }: { orders: readonly Order[]; now: number }) {
  const { colors, s } = useTheme();
  const days = deliveriesOfWeek(orders, now);
  // The 1 keeps a week without deliveries from dividing 0 by 0. With 8 on the busiest day, a day
  // of 2 is 2 / 8 * 72 = 18 high.
  const most = Math.max(1, ...days.map(({ count }) => count));
  const total = days.reduce((sum, { count }) => sum + count, 0);
  return (
    <Card style={{ gap: 12 }}>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text style={{ fontWeight: '700' }}>تسليماتك هذا الأسبوع</Text>
        <Text style={[s.muted, { flexShrink: 0 }]}>{`${total} طلب`}</Text>
      </View>
      <View
        accessible
        aria-label={days.map(({ name, count }) => `${name}: ${count}`).join('، ')}
        style={{ flexDirection: 'row-reverse', alignItems: 'flex-end', height: BAND }}
      >
        {days.map(({ day, label, isToday, count }) => (
          <View key={day} style={{ flex: 1, alignItems: 'center', gap: 2 }}>
            <Text style={[s.muted, { fontSize: 12, textAlign: 'center' }]}>{count}</Text>
            <View
              style={{
                width: '70%',
                maxWidth: 28,
                height: Math.max(LOWEST, (count / most) * HIGHEST),
                borderRadius: 6,
                backgroundColor: isToday ? colors.accent : colors.soft,
              }}
            />
            <Text
              numberOfLines={1}
              style={[s.muted, { textAlign: 'center' }, isToday && { fontWeight: '700', color: colors.text }]}
            >
              {label}
            </Text>
          </View>
        ))}
      </View>
    </Card>
  );
}
