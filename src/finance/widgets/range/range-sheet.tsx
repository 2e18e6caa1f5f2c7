/*
 * Lets a period be chosen by a ready-made range or by tapping days in a month grid, and hands it
 * back on confirmation. The state is the raw choice and the month on view; the concrete range is
 * worked out from the choice on each render and feeds the two bounds, the day count, the chips and
 * the grid. Taps go through pick, which gets the current choice and the day. Nothing reaches the
 * caller until the footer button passes the range to onApply.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Day } from '@/domain/records/vocabulary';
import { type DayRange, namedDay } from '@/finance/widgets/periods';
import { StepButton } from '@/finance/widgets/step-button';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import {
  chosenRange,
  daysIn,
  daysWord,
  monthOf,
  monthTitle,
  nextMonth,
  pick,
  previousMonth,
  quickRanges,
  type RangeChoice,
} from './calendar';
import { MonthGrid } from './month-grid';

interface Props {
  today: Day;
  /**
   * Read on the first render alone, as the starting state. A later change of this prop does not
   * move an open sheet.
   */
  initial: DayRange;
  onApply: (range: DayRange) => void;
  onClose: () => void;
}

/** Where the captain chooses a period of days up to today. */
export function RangeSheet({ today, initial, onApply, onClose }: Props) {
  const { colors, s } = useTheme();
  // Kept apart from the range because pick needs the earlier choice to decide what the next tap
  // means.
  const [choice, setChoice] = useState<RangeChoice>(initial);
  // Opens on the month where the period ends, so a range from January to March starts the grid at
  // March.
  const [month, setMonth] = useState(monthOf(initial.to));
  const range = chosenRange(choice);
  const count = daysIn(range);
  // Stops the forward step at the month of today; >= also holds it when the month on view is
  // already later.
  const isLatest = month >= monthOf(today);
  return (
    <BackSheet
      title="اختر الفترة"
      onClose={onClose}
      footer={
        <>
          <View style={[s.row, { gap: 10 }]}>
            <Bound label="من" day={range.from} today={today} />
            <Bound label="إلى" day={range.to} today={today} />
          </View>
          <Button
            icon="check"
            label={`اعتماد الفترة · ${count} ${daysWord(count)}`}
            onPress={() => onApply(range)}
          />
        </>
      }
    >
      <QuickRanges
        today={today}
        range={range}
        onChoose={(quick) => {
          setChoice(quick);
          // The grid follows the end of the quick range, or its days could lie in a month that is
          // out of sight.
          setMonth(monthOf(quick.to));
        }}
      />
      <View style={s.row}>
        <StepButton label="الشهر السابق" onPress={() => setMonth(previousMonth(month))} />
        <Text role="heading" style={{ flex: 1, textAlign: 'center', fontSize: 17, fontWeight: '700' }}>
          {monthTitle(month)}
        </Text>
        <StepButton
          label="الشهر التالي"
          isNext
          disabled={isLatest}
          onPress={() => setMonth(nextMonth(month))}
        />
      </View>
      <MonthGrid month={month} today={today} range={range} onPick={(day) => setChoice(pick(choice, day))} />
      <Text style={[s.muted, { textAlign: 'center', color: colors.muted }]}>
        لا تواريخ بعد اليوم. أطول فترة سنة.
      </Text>
    </BackSheet>
  );
}

interface QuickProps {
  today: Day;
  range: DayRange;
  onChoose: (range: DayRange) => void;
}

/**
 * A chip is lit by comparing both ends with the current range, not by remembering a press. Picking
 * the same days by hand therefore lights it too.
 */
function QuickRanges({ today, range, onChoose }: QuickProps) {
  const { colors, s } = useTheme();
  return (
    <RtlStrip fade={colors.card}>
      <View role="radiogroup" aria-label="فترات جاهزة" style={s.row}>
        {quickRanges(today).map(({ label, range: quick }) => (
          <ChoiceChip
            key={label}
            outline
            label={label}
            on={quick.from === range.from && quick.to === range.to}
            onPress={() => onChoose(quick)}
          />
        ))}
      </View>
    </RtlStrip>
  );
}

function Bound({ label, day, today }: { label: string; day: Day; today: Day }) {
  const { colors, s } = useTheme();
  return (
    <View
      style={{
        flex: 1,
        paddingVertical: 8,
        paddingHorizontal: 12,
        borderRadius: 14,
        backgroundColor: colors.soft,
      }}
    >
      <Text style={[s.muted, { fontSize: 12 }]}>{label}</Text>
      <Text style={{ fontSize: 15, fontWeight: '700' }}>
        {namedDay(day) + (day === today ? ' (اليوم)' : '')}
      </Text>
    </View>
  );
}
