import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { rtlRow, touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface StepperProps {
  value: number;
  /** What is counted. */
  label: string;
  /** Any number may come: its owner knows the bounds. */
  onChange: (value: number) => void;
}

export const Stepper = ({ value, label, onChange }: StepperProps) => (
  <View style={[rtlRow, { gap: 8 }]}>
    <StepButton icon="plus" label={`زيادة ${label}`} onPress={() => onChange(value + 1)} />
    <Text
      aria-label={`الكمية ${value}`}
      style={{ minWidth: 28, fontWeight: '700', textAlign: 'center', fontVariant: ['tabular-nums'] }}
    >
      {value}
    </Text>
    <StepButton icon="minus" label={`إنقاص ${label}`} onPress={() => onChange(value - 1)} />
  </View>
);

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
      <Icon name={icon} size={20} color={colors.primary} />
    </Pressable>
  );
}
