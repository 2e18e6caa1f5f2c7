/*
 * Draws a small calendar icon with the word for "edit" and leaves what a press does to the caller;
 * its `hitSlop` lets presses just outside the small row count too.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Opens a period of the captain's own choice again. */
export function EditPeriod({ onPress }: { onPress: () => void }) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label="تعديل الفترة"
      hitSlop={12}
      onPress={onPress}
      style={[s.row, { gap: 4 }]}
    >
      <Icon name="calendar" size={16} />
      <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>تعديل</Text>
    </Pressable>
  );
}
