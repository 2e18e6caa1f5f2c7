/*
 * Warns that the steps are paused until the connection is back. It holds no condition of its own:
 * the sheet mounts it while it is read-only, and the alert role marks it as urgent for screen
 * readers.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

export function ReadonlyBanner() {
  const { colors, s } = useTheme();
  return (
    <View
      role="alert"
      style={[s.row, { padding: 12, borderRadius: 14, backgroundColor: colors.warningFill }]}
    >
      <Icon name="lock" size={20} color={colors.warning} />
      <Text style={{ flex: 1, fontSize: 14, color: colors.warning }}>
        للقراءة فقط (لا اتصال): الخطوات متوقفة حتى يعود الاتصال.
      </Text>
    </View>
  );
}
