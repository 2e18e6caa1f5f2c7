/*
 * Draws one action of a menu as a pressable row, icon first from the right and then the label. A
 * press is only reported through `onPress`; the row never runs the action's own handler, which
 * leaves the parent free to close the menu first.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { MenuAction } from './menu-action';

interface Props {
  action: MenuAction;
  /**
   * Stands apart from `action.onPress`, which this row leaves alone.
   */
  onPress: () => void;
}

/**
 * A dangerous action turns red in icon and label. The `1F` added to the red is an alpha of 31/255,
 * about 12%, which works only while that colour is written as `#rrggbb`.
 */
export function MenuRow({ action: { label, icon, danger = false }, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="menuitem"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 50,
        flexDirection: 'row-reverse',
        alignItems: 'center',
        gap: 12,
        paddingHorizontal: 8,
        paddingVertical: 6,
        borderRadius: 16,
        backgroundColor: pressed ? colors.soft : 'transparent',
      })}
    >
      <View
        style={{
          width: 36,
          height: 36,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 12,
          backgroundColor: danger ? `${colors.red}1F` : colors.soft,
        }}
      >
        <Icon name={icon} size={18} color={danger ? colors.red : colors.primary} />
      </View>
      <Text style={{ flex: 1, fontSize: 16, color: danger ? colors.red : colors.text }}>{label}</Text>
    </Pressable>
  );
}
