/*
 * Lays out a plus button, a text field, a minus button and a hint to choose a quantity from 0 to
 * most. No quantity is held here: the buttons and the field work from value and hand the next one
 * to onChange, so the caller must pass it back in for the display to move. Typed text goes through
 * typedQuantity both to filter what the field shows and to report the number.
 */
import { View } from 'react-native';
import { ascii } from '@/domain/digits';
import { QuantityButton } from '@/ui/controls/quantity-button';
import { TextField } from '@/ui/fields/text-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { PeerQuantityPulse } from './peer-quantity-pulse';

interface QuantityControlProps {
  value: number;
  most: number;
  disabled: boolean;
  /** What a screen reader says of the two buttons and the field. */
  labels: { more: string; field: string; less: string };
  hint: string;
  onChange: (value: number) => void;
}

/**
 * Zero is written as nothing, so that the placeholder shows; the way back agrees, since Number('')
 * is 0.
 */
const written = (quantity: number): string => (quantity === 0 ? '' : String(quantity));

/** What is typed, as a quantity that there is; anything but digits leaves it as it was. */
export function typedQuantity(typed: string, value: number, most: number): number {
  // The text goes through ascii first because \d matches only 0 to 9. With a value of 7 and most
  // 40, "9999999999" is cut to 40, while "4x" or eleven digits give 7 back.
  const number = ascii(typed);
  return /^\d{0,10}$/.test(number) ? Math.min(Number(number), most) : value;
}

export function QuantityControl({ value, most, disabled, labels, hint, onChange }: QuantityControlProps) {
  const { s } = useTheme();
  const read = (typed: string) => typedQuantity(typed, value, most);
  // Held at both ends, even if most has dropped below value: from 42 with most 40, minus gives 41,
  // which is cut to 40.
  const step = (by: number) => () => onChange(Math.max(0, Math.min(value + by, most)));
  return (
    <View style={s.row}>
      <QuantityButton
        icon="plus"
        label={labels.more}
        disabled={disabled || value >= most}
        onPress={step(1)}
      />
      <PeerQuantityPulse value={value}>
        <TextField
          label={labels.field}
          inputMode="numeric"
          placeholder="0"
          maxLength={10}
          disabled={disabled}
          value={written(value)}
          filter={(typed) => written(read(typed))}
          onChange={(typed) => onChange(read(typed))}
          style={{
            width: 76,
            minHeight: 44,
            paddingVertical: 4,
            paddingHorizontal: 6,
            fontVariant: ['tabular-nums'],
            textAlign: 'center',
          }}
        />
      </PeerQuantityPulse>
      <QuantityButton icon="minus" label={labels.less} disabled={disabled || value <= 0} onPress={step(-1)} />
      <Text style={[s.muted, { flex: 1, textAlign: 'left' }]}>{hint}</Text>
    </View>
  );
}
