import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import type { IconName } from '@/domain/looks';
import { useKeptInView } from '@/ui/controls/use-kept-in-view';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface PickChipProps {
  label: string;
  on: boolean;
  onPress: () => void;
  icon?: IconName;
  /** What a screen reader says instead. */
  spoken: string;
  /** Stands behind the label. */
  children?: ReactNode;
}

/** One of a few ways to have something. */
export function PickChip({ label, on, onPress, icon, spoken, children }: PickChipProps) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      ref={useKeptInView(on)}
      role="radio"
      aria-checked={on}
      aria-label={spoken}
      onPress={onPress}
      style={({ pressed }) => [
        s.chip,
        {
          gap: 6,
          // The padding makes up for the thicker frame, so that nothing beside it moves.
          paddingHorizontal: on ? 13 : 14,
          borderWidth: on ? 2 : 1,
          borderColor: on ? colors.primary : colors.border,
          backgroundColor: on ? colors.soft : colors.card,
          transform: [{ scale: pressed ? 0.97 : 1 }],
        },
      ]}
    >
      {icon && <Icon name={icon} size={14} color={on ? colors.primary : colors.muted} />}
      <Text style={{ fontSize: 14, fontWeight: on ? '700' : '400' }}>{label}</Text>
      {children}
    </Pressable>
  );
}
