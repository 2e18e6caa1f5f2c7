/*
 * Draws an icon and a label as a pressable without fill or border, at least 48 high so that it
 * stays easy to hit. One ink colours both, the given color or else the theme's primary.
 */
import { Pressable } from 'react-native';
import type { IconName } from '@/domain/looks';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface TextLinkProps {
  label: string;
  icon: IconName;
  disabled: boolean;
  onPress: () => void;
  color?: string;
  /**
   * Goes to screen readers only and is not drawn.
   */
  hint?: string;
  /**
   * Either way alignSelf keeps the pressable as wide as its content, so the empty room beside it
   * does not react.
   */
  centred?: boolean;
}

/** A way on that must not compete with the buttons. */
export function TextLink({ label, icon, disabled, onPress, color, hint, centred = false }: TextLinkProps) {
  const { primary } = useTheme().colors;
  const ink = color ?? primary;
  return (
    <Pressable
      role="button"
      aria-label={label}
      accessibilityHint={hint}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        rtlRow,
        { minHeight: 48, gap: 8, alignSelf: centred ? 'center' : 'flex-end', paddingHorizontal: 8 },
        { opacity: disabled ? 0.45 : pressed ? 0.65 : 1 },
      ]}
    >
      <Icon name={icon} size={18} color={ink} />
      <Text style={{ fontSize: 15, fontWeight: '700', color: ink }}>{label}</Text>
    </Pressable>
  );
}
