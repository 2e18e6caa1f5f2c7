/*
 * Draws a whole card as one button: the icon on a tinted square, the label across the free width,
 * and a chevron turned by a quarter, from down to left. It knows nothing of the screen it leads
 * to; the caller's onPress goes there.
 */
import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface MenuCardProps {
  /**
   * Both the text on the card and what a screen reader says, so the two can't drift apart.
   */
  label: string;
  icon: IconName;
  onPress: () => void;
  testID?: string;
}

/** A card that leads to another screen. */
export function MenuCard({ label, icon, onPress, testID }: MenuCardProps) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [s.card, s.row, { minHeight: 80, gap: 12, opacity: pressed ? 0.7 : 1 }]}
    >
      <View
        style={{
          width: 48,
          height: 48,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 14,
          backgroundColor: colors.soft,
        }}
      >
        <Icon name={icon} size={26} />
      </View>
      <Text style={{ flex: 1, fontWeight: '700' }}>{label}</Text>
      <View style={{ transform: [{ rotate: '90deg' }] }}>
        <Icon name="chev" size={20} color={colors.muted} />
      </View>
    </Pressable>
  );
}
