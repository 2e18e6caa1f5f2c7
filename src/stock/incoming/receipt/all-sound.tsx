import { Pressable } from 'react-native';
import { Check } from '@/stock/supply/check';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  /** Pieces on their way. */
  expected: number;
  /** Those of them that nobody has counted: they are taken for sound. */
  rest: number;
  on: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** The usual case: what was sent is what arrived. */
export function AllSound({ expected, rest, on, disabled, onPress }: Props) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="checkbox"
      aria-checked={on}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          gap: 12,
          minHeight: 60,
          paddingHorizontal: 14,
          paddingVertical: 10,
          borderRadius: 18,
          borderWidth: 2,
          borderColor: colors.action,
          backgroundColor: on ? colors.successFill : colors.card,
          opacity: disabled ? 0.45 : pressed ? 0.7 : 1,
        },
      ]}
    >
      <Check on={on} />
      <Text style={{ flex: 1, fontWeight: '700' }}>
        {rest < expected ? 'الباقي كله سليم' : 'وصل كل شيء سليماً'}
      </Text>
      <Text style={{ flexShrink: 0, fontWeight: '700', color: colors.primary }}>{`${rest} قطعة`}</Text>
    </Pressable>
  );
}
