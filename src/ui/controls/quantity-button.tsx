/*
 * Draws a round icon button and hands its press to the caller. It knows no quantity, so a lowest
 * or highest count is for the caller to keep through disabled, which blocks the press as well as
 * fading the button.
 */
import { Pressable } from 'react-native';
import type { IconName } from '@/domain/looks';
import { touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface QuantityButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /**
   * Width and height in one; the radius is half of it, so the button stays a circle.
   */
  size?: number;
}

/** The round button beside a quantity: one more, or one less. */
export function QuantityButton({
  icon,
  label,
  onPress,
  disabled = false,
  size = touch,
}: QuantityButtonProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => ({
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: size / 2,
        backgroundColor: colors.soft,
        opacity: disabled ? 0.4 : pressed ? 0.7 : 1,
      })}
    >
      <Icon name={icon} size={20} color={colors.primary} />
    </Pressable>
  );
}
