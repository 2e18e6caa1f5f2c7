/*
 * Lets the user choose a day, an hour and a quarter of an hour, and reports each tap as a complete
 * Date. The caller owns the value; the picker itself keeps just the moment it was opened. A tap
 * changes one part of the time, keeps the others, and passes the result through timeOf to
 * onChange, after which the new value comes back as a prop.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { clock as clockText } from '@/domain/damascus';
import type { IconName } from '@/domain/looks';
import { clock } from '@/platform/clock';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { dayChoices, type PickedTime, pickedTime, timeOf } from './picked-time';

/**
 * The minutes on offer. A value at another minute, such as 20, lights none of the chips, but its
 * minute is kept when the day or hour changes.
 */
const QUARTERS = [0, 15, 30, 45];

interface WhenPickerProps {
  /**
   * Null means nothing has been chosen yet: the clock shows a dash and no minute is lit.
   */
  value: Date | null;
  onChange: (value: Date) => void;
  /** What the time is for. */
  label: string;
}

/**
 * The icon alone says nothing to a screen reader, so the label is required and becomes the
 * button's accessible name.
 */
function HourButton({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={useTheme().s.iconButton}>
      <Icon name={icon} size={20} />
    </Pressable>
  );
}

/**
 * Acts as a radio within the group of quarters. The face is padded to two digits, so 0 reads as
 * 00, while the accessible name keeps the plain number.
 */
function MinuteChip({ minute, on, onPress }: { minute: number; on: boolean; onPress: () => void }) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="radio"
      aria-label={`الدقيقة ${minute}`}
      aria-checked={on}
      onPress={onPress}
      style={[
        s.chip,
        { flex: 1, paddingHorizontal: 4 },
        on && { borderColor: colors.action, backgroundColor: colors.soft },
      ]}
    >
      <Text
        style={{
          fontVariant: ['tabular-nums'],
          ...(on && { fontWeight: '700', color: colors.primary }),
        }}
      >
        {String(minute).padStart(2, '0')}
      </Text>
    </Pressable>
  );
}

/** A Damascus date and time within the coming week. */
export function WhenPicker({ value, onChange, label }: WhenPickerProps) {
  const { colors, s } = useTheme();
  // The function itself is passed, so it is called once on mount. Keeping that moment fixed stops
  // the day choices and the starting time from shifting while the picker is open.
  const [openedAt] = useState(clock.now);
  // Yields a day, hour and minute even when value is null, so the first tap already has a full
  // time to build on.
  const picked = pickedTime(value, openedAt);
  // Merges one changed part over the current ones. The hour buttons add or subtract 1 without
  // wrapping: from 23 the plus button hands timeOf an hour of 24, and from 0 the minus button
  // hands it -1, so timeOf has to accept hours outside 0 to 23.
  const pick = (change: Partial<PickedTime>) => onChange(timeOf({ ...picked, ...change }));

  return (
    <View
      role="group"
      aria-label={label}
      style={{ gap: 12, padding: 12, borderRadius: 16, borderWidth: 1, borderColor: colors.border }}
    >
      <RtlStrip fade={colors.card}>
        <View role="radiogroup" style={s.row}>
          {dayChoices(openedAt).map(({ day, label: name }) => (
            <ChoiceChip
              outline
              key={day}
              label={name}
              on={day === picked.day}
              onPress={() => pick({ day })}
            />
          ))}
        </View>
      </RtlStrip>
      <View style={[s.row, { justifyContent: 'center', gap: 16 }]}>
        <HourButton icon="minus" label="ساعة أبكر" onPress={() => pick({ hour: picked.hour - 1 })} />
        <Text
          aria-live="polite"
          style={{
            minWidth: 110,
            fontSize: 22,
            lineHeight: 34,
            fontWeight: '700',
            textAlign: 'center',
            fontVariant: ['tabular-nums'],
          }}
        >
          {value ? clockText(value) : '—'}
        </Text>
        <HourButton icon="plus" label="ساعة أبعد" onPress={() => pick({ hour: picked.hour + 1 })} />
      </View>
      <View role="radiogroup" style={s.row}>
        {QUARTERS.map((minute) => (
          <MinuteChip
            key={minute}
            minute={minute}
            on={value !== null && picked.minute === minute}
            onPress={() => pick({ minute })}
          />
        ))}
      </View>
    </View>
  );
}
