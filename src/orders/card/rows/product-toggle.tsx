/*
 * Draws a rounded button whose word and chevron follow `open`. It holds no state of its own: a
 * press only calls onPress, and the look changes once the parent passes another `open`.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Turn } from '@/ui/motion/turn';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** The roomy card's way to its products. */
export function ProductToggle({
  open,
  label,
  onPress,
}: {
  open: boolean;
  /**
   * The spoken name, which replaces the visible word for a screen reader; the word itself depends
   * on `open` alone.
   */
  label: string;
  onPress: () => void;
}) {
  const { s, colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-expanded={open}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          alignSelf: 'flex-end',
          gap: 6,
          height: 36,
          paddingHorizontal: 14,
          borderRadius: 18,
          backgroundColor: colors.soft,
          opacity: pressed ? 0.7 : 1,
        },
      ]}
    >
      <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>
        {open ? 'أقل' : 'المنتجات'}
      </Text>
      <Turn open={open}>
        <Icon name="chev" size={16} color={colors.primary} />
      </Turn>
    </Pressable>
  );
}
