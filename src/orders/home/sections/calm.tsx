/*
 * Draws the quiet states of the home page: a centred card with a logo whose animation follows
 * `play`, and a slim row with a green check for when something other than an order still waits.
 * Neither receives orders or decides when it applies, so the caller has to choose which one to
 * mount.
 */
import { View } from 'react-native';
import { Card } from '@/ui/controls/card';
import { Icon } from '@/ui/icons/icon';
import { AnimatedLogo } from '@/ui/loading/animated-logo';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Nothing is left to do. */
export const CalmCard = ({ play }: { play: boolean }) => (
  <Card testID="today-calm-card" style={{ alignItems: 'center', gap: 8, paddingVertical: 26 }}>
    <AnimatedLogo testID="today-logo" size={64} active={play} />
    <Text style={{ fontSize: 18, fontWeight: '700', textAlign: 'center' }}>شغلك مرتب</Text>
    <Text style={{ fontSize: 14, textAlign: 'center', color: useTheme().colors.muted }}>
      لا طلبات تحتاج إجراءً الآن. ستصلك الطلبات الجديدة هنا فور إسنادها.
    </Text>
  </Card>
);

/** No order waits, though something else does. */
export function CalmLine() {
  const { colors, s } = useTheme();
  return (
    <View testID="today-calm" style={[s.row, { paddingHorizontal: 4 }]}>
      <Icon name="checkc" size={18} color={colors.green} />
      <Text style={{ fontSize: 14, color: colors.muted }}>لا طلبات توصيل تنتظرك الآن.</Text>
    </View>
  );
}
