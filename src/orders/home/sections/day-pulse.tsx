/*
 * Sums up the working day in one pressable card: a ring for delivered out of total, a sentence
 * from `daySummary`, and the wages of the day. Every figure comes from the same `day`, so the
 * ring, the sentence and the spoken label agree. `hideBalance` masks the wages only; the delivery
 * counts stay visible.
 */
import { View } from 'react-native';
import { hiddenAmount, money } from '@/domain/money';
import { type Day, daySummary } from '@/orders/home/day';
import { DayRing } from '@/orders/home/motion/day-ring';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Press } from '@/ui/motion/press';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { OpeningChevron } from './opening-chevron';

interface DayPulseProps {
  day: Day;
  currency: string;
  hideBalance: boolean;
  /**
   * Reaches the ring alone; the wages roll without regard to it.
   */
  play: boolean;
  onPress: () => void;
}

/** How far along the day is, and what it has earned. */
export function DayPulse({ day, currency, hideBalance, play, onPress }: DayPulseProps) {
  const { colors, s } = useTheme();
  const { delivered, total, wages } = day;
  const summary = daySummary(day);
  // The label must not speak what the card masks, so hidden wages are left out of it. Zero wages
  // are left out too, though the card still shows them: with 3 of 8 delivered and wages of 0, the
  // label goes from the summary straight to the invitation to open the orders.
  const earned = wages > 0 && !hideBalance ? `، أجورك اليوم ${money(wages, currency)}` : '';
  const wagesStyle = { fontSize: 14, fontWeight: '700' } as const;
  return (
    <Press
      testID="today-pulse"
      aria-label={`سُلّمت اليوم ${delivered} من ${total}، ${summary}${earned}. افتح طلبات قيد التوصيل`}
      onPress={onPress}
      style={[s.card, s.row, { gap: 16 }]}
    >
      <DayRing
        done={delivered}
        total={total}
        size={84}
        track={colors.soft}
        fill={colors.green}
        ink={colors.text}
        muted={colors.muted}
        play={play}
      />
      <View style={{ flex: 1, gap: 2 }}>
        <Text style={s.muted}>نبض يومك</Text>
        <Text numberOfLines={2} style={{ fontSize: 17, fontWeight: '700' }}>
          {summary}
        </Text>
        <View style={[s.row, { columnGap: 6, rowGap: 0, flexWrap: 'wrap' }]}>
          <Icon name="cash" size={16} color={colors.muted} />
          <Text style={s.muted}>أجورك اليوم</Text>
          {hideBalance ? (
            <Text style={wagesStyle}>{hiddenAmount}</Text>
          ) : (
            <RollingNumber value={wages} format={(value) => money(value, currency)} style={wagesStyle} />
          )}
        </View>
      </View>
      <OpeningChevron />
    </Press>
  );
}
