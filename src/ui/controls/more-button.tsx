/*
 * Draws an icon button that only reports its press, so opening the menu is up to the caller. With
 * the slop of 6 on each side, its 44 points take touches across 56.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  label: string;
  onPress: () => void;
}

/** Three dots that open a menu. */
export function MoreButton({ label, onPress }: Props) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={6}
      onPress={onPress}
      style={[s.iconButton, { width: 44, height: 44 }]}
    >
      <Icon name="more" size={22} color={colors.text} />
    </Pressable>
  );
}
