import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { touch } from '@/kit/text/layout';
import { TextField } from '@/ui/fields/text-field';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';
import { oneLess, oneMore, typedQuantity } from './typed-quantity';

interface Props {
  name: string;
  quantity: number;
  onChange: (quantity: number) => void;
}

/** How many pieces are asked for. */
export function QtyStepper({ name, quantity, onChange }: Props) {
  const { s } = useTheme();
  return (
    <View style={[s.row, { gap: 6 }]}>
      <StepButton icon="minus" label={`إنقاص كمية ${name}`} onPress={() => onChange(oneLess(quantity))} />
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
      <StepButton icon="plus" label={`زيادة كمية ${name}`} onPress={() => onChange(oneMore(quantity))} />
    </View>
  );
}

function StepButton({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => ({
        width: touch,
        height: touch,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: touch / 2,
        backgroundColor: colors.soft,
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <Icon name={icon} size={18} />
    </Pressable>
  );
}
