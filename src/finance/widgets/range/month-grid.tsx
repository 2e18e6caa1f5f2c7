/*
 * Draws one month as a grid of pressable days with the chosen range marked on it. `MonthGrid` gets
 * its rows from `weeksOf` and gives each day to a `DayCell`, which works out its own look from
 * `today` and the range. Nothing is stored here: a press goes out through `onPick`, and the marks
 * change when the caller passes a new `range`.
 */
import { Pressable, View } from 'react-native';
import type { Day } from '@/domain/records/vocabulary';
import { type DayRange, namedDay } from '@/finance/widgets/periods';
import { figures } from '@/kit/finance/figures';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { type Month, weekdayLetters, weeksOf } from './calendar';

const CELL = 44;
/**
 * Smaller than `CELL`, so that the circles of two weeks do not touch while the whole cell takes
 * the press.
 */
const CIRCLE = 38;

interface Props {
  month: Month;
  today: Day;
  range: DayRange;
  onPick: (day: Day) => void;
}

/** A month from Saturday at the right to Friday at the left. */
export function MonthGrid({ month, today, range, onPick }: Props) {
  // Each week holds at least one day of the month, so its first real day can serve as key. Empty
  // places keep their seventh of the row, or the other days would slide under the wrong weekday.
  const { muted } = useTheme().colors;
  return (
    <View style={{ gap: 4 }}>
      <View aria-hidden style={{ flexDirection: 'row-reverse' }}>
        {weekdayLetters.map((letter) => (
          <Text key={letter} style={{ flex: 1, textAlign: 'center', fontSize: 13, color: muted }}>
            {letter}
          </Text>
        ))}
      </View>
      {weeksOf(month).map((week) => (
        <View key={week.find((day) => day !== null)} style={{ flexDirection: 'row-reverse' }}>
          {week.map((day, index) =>
            day ? (
              <DayCell key={day} day={day} today={today} range={range} onPress={() => onPick(day)} />
            ) : (
              <View key={weekdayLetters[index]} style={{ flex: 1 }} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

interface CellProps {
  day: Day;
  today: Day;
  range: DayRange;
  onPress: () => void;
}

/**
 * One day of the grid: a circle with its number, and behind it a piece of the band that joins the
 * ends of the range.
 */
function DayCell({ day, today, range: { from, to }, onPress }: CellProps) {
  const { colors } = useTheme();
  // Days are YYYY-MM-DD strings, which sort as dates do, so plain comparison is enough. A future
  // day is dimmed and cannot be pressed.
  const isFuture = day > today;
  const isEnd = day === from || day === to;
  // Both ends are excluded. For 2025-03-05 to 2025-03-07 only the 6th lies between; the 5th and
  // 7th are ends with filled circles and half a band each.
  const isBetween = day > from && day < to;
  // A range of a single day draws no band, since its one circle already shows it.
  return (
    <Pressable
      role="button"
      aria-label={namedDay(day)}
      aria-selected={isEnd || isBetween}
      aria-disabled={isFuture}
      disabled={isFuture}
      onPress={onPress}
      style={{ flex: 1, height: CELL, alignItems: 'center', justifyContent: 'center' }}
    >
      {(isBetween || isEnd) && from !== to && (
        <View
          style={{
            position: 'absolute',
            height: CIRCLE - 4,
            // Time runs to the left: the first day's band begins in its middle, the last day's ends there.
            // The bands of two days overlap a little, or a seam would show.
            right: day === from ? '50%' : -0.5,
            left: day === to ? '50%' : -0.5,
            backgroundColor: colors.soft,
          }}
        />
      )}
      <View
        style={{
          width: CIRCLE,
          height: CIRCLE,
          borderRadius: CIRCLE / 2,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: day === today && !isEnd ? 1.5 : 0,
          borderColor: colors.primary,
          backgroundColor: isEnd ? colors.action : undefined,
        }}
      >
        <Text
          selectable={false}
          style={{
            fontSize: 15,
            ...figures,
            textAlign: 'center',
            fontWeight: isEnd ? '700' : '400',
            color: isEnd ? '#fff' : isFuture ? colors.muted : colors.text,
            opacity: isFuture ? 0.45 : 1,
          }}
        >
          {Number(day.slice(-2))}
        </Text>
      </View>
    </Pressable>
  );
}
