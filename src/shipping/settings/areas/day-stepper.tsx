/*
 * Lets a day count be typed directly or moved by one with the buttons on either side. Both ways
 * end in the same `onChange` with a text, and the shown value is whatever the parent passes back.
 * Typed text goes out unchecked, while a stepped one is already held between 1 and 120.
 */
import { View } from 'react-native';
import { Row } from '@/shipping/widgets/row';
import { QuantityButton } from '@/ui/controls/quantity-button';
import { TextField } from '@/ui/fields/text-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { steppedDays } from './area-days';

interface DayStepperProps {
  label: string;
  /**
   * Any text, also one that is no number. Stepping copes with that: from an empty field both plus
   * and minus give 1.
   */
  value: string;
  onChange: (text: string) => void;
  /**
   * Marks the field and blocks nothing, so typing and stepping go on working and can lead out of
   * the error.
   */
  invalid: boolean;
  testID: string;
}

/** A number of days, typed or stepped. */
export function DayStepper({ label, value, onChange, invalid, testID }: DayStepperProps) {
  // The label does three jobs below: caption, name of the field, and, with a word for more or less
  // added, name of each button. Two steppers in one card thus stay distinguishable to a screen
  // reader.
  const { s } = useTheme();
  return (
    <View style={{ flexGrow: 1, flexBasis: 150, justifyContent: 'space-between', gap: 6 }}>
      <Text numberOfLines={2} style={s.muted}>
        {label}
      </Text>
      <Row gap={4}>
        <QuantityButton
          icon="plus"
          size={48}
          label={`${label} أكثر`}
          onPress={() => onChange(steppedDays(value, 1))}
        />
        <TextField
          testID={testID}
          label={label}
          inputMode="numeric"
          keyboardType="number-pad"
          maxLength={3}
          selectTextOnFocus
          value={value}
          onChange={onChange}
          error={invalid}
          style={{
            flex: 1,
            minWidth: 0,
            minHeight: 48,
            paddingHorizontal: 4,
            fontSize: 18,
            fontWeight: '700',
            textAlign: 'center',
            fontVariant: ['tabular-nums'],
          }}
        />
        <QuantityButton
          icon="minus"
          size={48}
          label={`${label} أقل`}
          onPress={() => onChange(steppedDays(value, -1))}
        />
      </Row>
    </View>
  );
}
