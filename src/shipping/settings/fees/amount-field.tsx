import { TextField } from '@/ui/fields/text-field';
import { parseAmount, writtenAmount } from './fee-bands';

interface AmountFieldProps {
  label: string;
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
  /** What is wrong with it. */
  error?: string;
  testID: string;
  /** Without one the field shares its row. */
  width?: number;
}

/** An amount in lira, written in groups of three once the captain leaves it. */
export const AmountField = ({
  label,
  value,
  placeholder,
  onChange,
  error,
  testID,
  width,
}: AmountFieldProps) => (
  <TextField
    testID={testID}
    label={label}
    accessibilityHint={error}
    placeholder={placeholder}
    inputMode="numeric"
    keyboardType="number-pad"
    maxLength={15}
    selectTextOnFocus
    value={value}
    onChange={onChange}
    onBlur={() => {
      const amount = parseAmount(value);
      if (!Number.isNaN(amount) && writtenAmount(amount) !== value) onChange(writtenAmount(amount));
    }}
    error={Boolean(error)}
    style={[
      { minWidth: 0, minHeight: 48, fontWeight: '700', fontVariant: ['tabular-nums'] },
      width === undefined ? { flex: 1 } : { width },
    ]}
  />
);
