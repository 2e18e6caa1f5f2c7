/*
 * Draws a panel with a label, a large value and an optional detail, and an icon beside them. The
 * value keeps to one line: its font size is first fitted to the text, and the platform may then
 * shrink it to no less than 0.6 of that.
 */
import { View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { useTheme } from '@/ui/theme/use-theme';

interface HeroProps {
  label: string;
  /**
   * Drawn as it comes, so the caller has to format it first.
   */
  value: string;
  icon?: IconName;
  detail?: string;
}

/** The one figure that a screen is about. */
export function Hero({ label, value, icon = 'wallet', detail }: HeroProps) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.hero, { backgroundColor: colors.navy }]}>
      <View style={{ flex: 1 }}>
        <Text style={{ fontSize: 14, color: colors.headerText }}>{label}</Text>
        <Text
          testID="hero-value"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          style={{ fontSize: fitFont(value, 30), fontWeight: '700', color: '#fff' }}
        >
          {value}
        </Text>
        {detail && <Text style={{ fontSize: 13, color: colors.headerText }}>{detail}</Text>}
      </View>
      <Icon name={icon} size={28} color={colors.headerText} />
    </View>
  );
}
