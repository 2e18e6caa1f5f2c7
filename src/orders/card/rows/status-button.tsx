/*
 * Draws a square bordered button with an icon and, when asked, a small word below it. A press only
 * calls onPress, and the background changes while the finger is down. The spoken label is the same
 * in both forms, so a screen reader loses nothing when the word is left out.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  /**
   * Both width and height; the icon shrinks from 20 to 18 to leave room for the word.
   */
  size: number;
  /** Says what it is below its icon: beside it, the word would crowd the main button out. */
  word: boolean;
  onPress: () => void;
}

export function StatusButton({ size, word, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label="تغيير حالة الطلب"
      accessibilityHint="يفتح الحالات وملاحظة الكابتن"
      onPress={onPress}
      style={({ pressed }) => ({
        alignItems: 'center',
        justifyContent: 'center',
        width: size,
        height: size,
        borderRadius: 14,
        borderWidth: 1,
        borderColor: colors.border,
        backgroundColor: pressed ? colors.soft : colors.card,
      })}
    >
      <Icon name="note" size={word ? 18 : 20} color={colors.primary} />
      {word && (
        <Text numberOfLines={1} style={{ fontSize: 11, fontWeight: '700', color: colors.primary }}>
          الحالة
        </Text>
      )}
    </Pressable>
  );
}
