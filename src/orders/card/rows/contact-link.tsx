/*
 * Draws one square icon button for reaching the customer. It is memoized and gets plain values
 * plus a handler, so it is drawn again just when one of them changes.
 */
import { memo } from 'react';
import { Pressable } from 'react-native';
import type { ContactButton } from '@/orders/card/card-rules';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface Props extends Omit<ContactButton, 'link'> {
  size: number;
  /** The customer cannot be reached this way. */
  disabled: boolean;
  /**
   * Gets the label back, so the row can pass the same function to each button. A new closure per
   * contact would defeat the memo.
   */
  onPress: (label: string) => void;
}

/**
 * Maps a contact's colour to the theme's paler fill behind the icon. A new colour needs an entry
 * here as well.
 */
const fills = { primary: 'soft', green: 'successFill', info: 'infoFill' } as const;

/** Opens a call, a chat or a map. */
export const ContactLink = memo(({ label, icon, color, size, disabled, onPress }: Props) => {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={() => onPress(label)}
      style={({ pressed }) => ({
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 14,
        backgroundColor: colors[fills[color]],
        opacity: disabled ? 0.35 : pressed ? 0.7 : 1,
      })}
    >
      <Icon name={icon} size={20} color={colors[color]} />
    </Pressable>
  );
});
