/*
 * Draws a back button and, when a title is given, a heading that takes the rest of the row. It
 * navigates nowhere itself: the press goes to the caller, whose label gives the bare icon its
 * spoken name.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface BackBarProps {
  /** Where the button leads, for the screen reader. */
  label: string;
  onPress: () => void;
  title?: string;
}

export function BackBar({ label, onPress, title }: BackBarProps) {
  const { colors, s } = useTheme();
  return (
    <View style={s.row}>
      <Pressable role="button" aria-label={label} onPress={onPress} hitSlop={4} style={s.iconButton}>
        <Icon name="back" size={20} color={colors.text} />
      </Pressable>
      {title && (
        <Text role="heading" style={[s.pageTitle, { flex: 1 }]}>
          {title}
        </Text>
      )}
    </View>
  );
}
