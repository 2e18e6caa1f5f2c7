/*
 * Shows the chosen period of the ledger and reports a new single day through onDay; the range
 * itself stays with the caller. The step buttons move from the start of the range, so stepping out
 * of a longer period leaves one day. Below them is a strip of chips counted back from today, each
 * a radio button. A range of several days is drawn as its two ends, and then no chip is checked.
 */
import { Pressable, View } from 'react-native';
import { shiftDay } from '@/domain/damascus';
import type { Day } from '@/domain/records/vocabulary';
import type { DayRange } from '@/finance/widgets/periods';
import { StepButton } from '@/finance/widgets/step-button';
import { figures } from '@/kit/finance/figures';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { useKeptInView } from '@/ui/controls/use-kept-in-view';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * Today is the first of these, so the last chip is 13 days back: with today at 2025-03-08 the
 * strip ends at 2025-02-23.
 */
const CHIPS = 14;

interface Props {
  range: DayRange;
  today: Day;
  onDay: (day: Day) => void;
}

/** One day after another, or straight to one of the last two weeks. */
export function DayPicker({ range: { from, to }, today, onDay }: Props) {
  const { colors, s } = useTheme();
  const isDay = from === to;
  // Computed from the today passed in, not from a clock, so the name, the chips and the limit of
  // the next button agree on one day.
  const yesterday = shiftDay(today, -1);
  const name = from === today ? 'اليوم' : from === yesterday ? 'أمس' : from;
  return (
    <View style={{ gap: 12 }}>
      <View style={s.row}>
        <StepButton label="اليوم السابق" onPress={() => onDay(shiftDay(from, -1))} />
        <View style={{ flex: 1 }}>
          <Text
            testID="ledger-period"
            style={{ fontSize: 17, fontWeight: '700', textAlign: 'center', ...figures }}
          >
            {isDay ? name : `${from} ← ${to}`}
          </Text>
          {/* Every other day is called by its date already. */}
          {isDay && from === yesterday && <Text style={[s.muted, { textAlign: 'center' }]}>{from}</Text>}
        </View>
        <StepButton
          isNext
          label="اليوم التالي"
          disabled={from >= today}
          onPress={() => onDay(shiftDay(from, 1))}
        />
      </View>
      <RtlStrip fade={colors.bg}>
        <View role="radiogroup" aria-label="اليوم" style={s.row}>
          {Array.from({ length: CHIPS }, (_, index) => shiftDay(today, -index)).map((day) => (
            <DayChip
              key={day}
              day={day}
              isToday={day === today}
              isShown={isDay && day === from}
              onPress={() => onDay(day)}
            />
          ))}
        </View>
      </RtlStrip>
    </View>
  );
}

interface ChipProps {
  day: Day;
  isToday: boolean;
  isShown: boolean;
  onPress: () => void;
}

/**
 * The ref from useKeptInView follows isShown, so the strip can react when the choice moves by the
 * step buttons and not by a tap on a chip.
 */
function DayChip({ day, isToday, isShown, onPress }: ChipProps) {
  const { colors } = useTheme();
  // The year is skipped. For 2025-03-07 month is '03' and date is '07'; Number(date) then drops
  // the zero and the large figure reads 7.
  const [, month, date] = day.split('-');
  const ink = isShown ? '#fff' : colors.text;
  return (
    <Pressable
      ref={useKeptInView(isShown)}
      role="radio"
      aria-checked={isShown}
      aria-label={isToday ? `اليوم ${Number(date)}` : `${month}/${date}`}
      onPress={onPress}
      style={{
        minWidth: 56,
        minHeight: 56,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 16,
        borderWidth: 1,
        borderColor: isShown ? colors.action : colors.border,
        backgroundColor: isShown ? colors.action : colors.card,
      }}
    >
      <Text
        style={{ fontSize: 11, lineHeight: 18, textAlign: 'center', color: isShown ? '#fff' : colors.muted }}
      >
        {isToday ? 'اليوم' : `${month}/${date}`}
      </Text>
      <Text style={{ fontSize: 17, lineHeight: 25, fontWeight: '700', textAlign: 'center', color: ink }}>
        {Number(date)}
      </Text>
    </Pressable>
  );
}
