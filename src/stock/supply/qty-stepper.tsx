/*
 * Lets a quantity be changed by one with two buttons or typed into a field between them. The
 * quantity belongs to the parent: it comes in as a prop, and changes go out through onChange.
 */
import { View } from 'react-native';
import { touch } from '@/kit/text/layout';
import { QuantityButton } from '@/ui/controls/quantity-button';
import { TextField } from '@/ui/fields/text-field';
import { useTheme } from '@/ui/theme/use-theme';
import { oneLess, oneMore, typedQuantity } from './typed-quantity';

interface Props {
  /**
   * Goes into the spoken labels, so that the steppers of different products can be told apart.
   */
  name: string;
  quantity: number;
  onChange: (quantity: number) => void;
}

/** How many pieces are asked for. */
export function QtyStepper({ name, quantity, onChange }: Props) {
  const { s } = useTheme();
  // The field works with text and the parent with numbers, so the quantity is turned into a string
  // on the way in and back on the way out. The filter passes typed text through typedQuantity.
  return (
    <View style={[s.row, { gap: 6 }]}>
      <QuantityButton icon="minus" label={`إنقاص كمية ${name}`} onPress={() => onChange(oneLess(quantity))} />
      <TextField
        label={`الكمية المطلوبة من ${name}`}
        inputMode="numeric"
        selectTextOnFocus
        value={String(quantity)}
        filter={(text) => String(typedQuantity(text))}
        onChange={(text) => onChange(Number(text))}
        style={{
          width: 72,
          minHeight: touch,
          paddingHorizontal: 4,
          paddingVertical: 0,
          textAlign: 'center',
          fontVariant: ['tabular-nums'],
        }}
      />
      <QuantityButton icon="plus" label={`زيادة كمية ${name}`} onPress={() => onChange(oneMore(quantity))} />
    </View>
  );
}
