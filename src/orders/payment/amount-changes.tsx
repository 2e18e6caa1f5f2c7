/*
 * Draws values that change as a label, the old value, an arrow and the new one. `AmountChange`
 * turns the rows of a payment method change into such lines, with the old amount struck through.
 */
import { View } from 'react-native';
import type { PaymentMethodChange } from '@/domain/shipping/payment-method';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ChangedValueProps {
  label: string;
  before: string;
  after: string;
  /** For the screen reader. */
  spoken: string;
  /** The old value is no longer true. */
  isStruck?: boolean;
}

/** One value, from old to new. */
export function ChangedValue({ label, before, after, spoken, isStruck = false }: ChangedValueProps) {
  const { s } = useTheme();
  // `accessible` makes the row a single element, so a screen reader says `spoken` and not four
  // loose pieces with an arrow among them.
  return (
    <View accessible aria-label={spoken} style={[s.row, { flexWrap: 'wrap' }]}>
      <Text style={s.muted}>{label}</Text>
      <Text
        style={{
          opacity: 0.6,
          fontVariant: ['tabular-nums'],
          textDecorationLine: isStruck ? 'line-through' : 'none',
        }}
      >
        {before}
      </Text>
      <Text>←</Text>
      <Text style={{ fontWeight: '700', fontVariant: ['tabular-nums'] }}>{after}</Text>
    </View>
  );
}

/**
 * Each row is label, before, after. The label is also the key, so it must be unique within one
 * change.
 */
export const AmountChange = ({ rows }: Pick<PaymentMethodChange, 'rows'>) =>
  rows.map(([label, before, after]) => (
    <ChangedValue
      key={label}
      isStruck
      {...{ label, before, after }}
      spoken={`${label}: ${before} يصبح ${after}`}
    />
  ));
