import { Pressable } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface FilterChipProps {
  label: string;
  /** What a screen reader says. */
  spoken: string;
  count?: number;
  on: boolean;
  onPress: () => void;
  testID: string;
}

/** Low, since a section may have three rows of them; a finger also takes it from above and below. */
export function FilterChip({ label, spoken, count, on, onPress, testID }: FilterChipProps) {
  const { colors } = useTheme();
  const ink = on ? colors.primary : colors.text;
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-selected={on}
      aria-label={spoken}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={onPress}
      style={({ pressed }) => ({
        ...rtlRow,
        gap: 6,
        minHeight: 36,
        maxWidth: '100%',
        // The thicker frame takes its room from inside.
        paddingHorizontal: on ? 11 : 12,
        borderWidth: on ? 2 : 1,
        borderRadius: 18,
        borderColor: on ? colors.primary : colors.border,
        backgroundColor: on || pressed ? colors.soft : colors.card,
      })}
    >
      <Text numberOfLines={1} style={{ fontSize: 13, fontWeight: on ? '700' : '400', color: ink }}>
        {label}
      </Text>
      {count !== undefined && (
        <Text
          style={{
            flexShrink: 0,
            fontSize: 12,
            fontVariant: ['tabular-nums'],
            color: on ? ink : colors.muted,
          }}
        >
          {count}
        </Text>
      )}
    </Pressable>
  );
}
