/*
 * Shows a number between a button that raises it and one that lowers it.
 */
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { QuantityButton } from '@/ui/controls/quantity-button';
import { Text } from '@/ui/text/text';

interface StepperProps {
  value: number;
  /** What is counted. */
  label: string;
  /** Any number may come: its owner knows the bounds. */
  onChange: (value: number) => void;
}

/**
 * Holds no number of its own: each press reports `value` plus or minus 1, and the figure changes
 * only when the owner passes a new `value`.
 */
export const Stepper = ({ value, label, onChange }: StepperProps) => (
  <View style={[rtlRow, { gap: 8 }]}>
    <QuantityButton icon="plus" label={`زيادة ${label}`} onPress={() => onChange(value + 1)} />
    <Text
      aria-label={`الكمية ${value}`}
      style={{ minWidth: 28, fontWeight: '700', textAlign: 'center', fontVariant: ['tabular-nums'] }}
    >
      {value}
    </Text>
    <QuantityButton icon="minus" label={`إنقاص ${label}`} onPress={() => onChange(value - 1)} />
  </View>
);
