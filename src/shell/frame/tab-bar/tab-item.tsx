/*
 * Draws one tab of the bar: icon, label and count, pressed as a whole. It keeps no state; the bar
 * hands in the measures, whether the tab is lit, and what a press does.
 */
import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { CountPill } from '@/shell/frame/count-pill';
import { TabIcon } from '@/ui/banner/tab-icon';
import { Icon } from '@/ui/icons/icon';
import { TabLabel } from '@/ui/text/tab-label';
import { useTheme } from '@/ui/theme/use-theme';
import type { BarLook } from './bar-look';

interface Props {
  id: string;
  label: string;
  icon: IconName;
  look: BarLook;
  /** The height that the icon stands in the middle of. */
  iconRoom: number;
  isLit: boolean;
  /** The indicator shows the icon. */
  isIconCarried: boolean;
  count: number;
  /**
   * Distance from the tab's own right edge, which the bar works out from the slot width.
   */
  badgeRight: number;
  onPress: () => void;
}

/**
 * The box around the icon keeps its height when the indicator carries the icon. Without that the
 * label would shift as the tab lights up in the orb bar.
 */
export function TabItem(props: Props) {
  const { id, label, icon, look, iconRoom, isLit, isIconCarried, count, badgeRight, onPress } = props;
  const { colors } = useTheme();
  const color = isLit ? colors.primary : colors.muted;
  return (
    <Pressable
      testID={`tab-${id}`}
      role="tab"
      aria-label={label}
      aria-selected={isLit}
      onPress={onPress}
      style={{
        flex: 1,
        minHeight: look.height,
        alignItems: 'center',
        justifyContent: look.content,
        gap: look.gap,
      }}
    >
      <View style={{ height: iconRoom, justifyContent: 'center' }}>
        {!isIconCarried && (
          <TabIcon on={isLit}>
            <Icon name={icon} size={look.icon} color={color} />
          </TabIcon>
        )}
      </View>
      <TabLabel color={color} size={look.label}>
        {label}
      </TabLabel>
      <CountPill count={count} style={{ top: 2, right: badgeRight }} />
    </Pressable>
  );
}
