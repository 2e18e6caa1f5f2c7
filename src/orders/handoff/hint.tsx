import { View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** One fact about a captain. */
export const Hint = ({ label }: { label: string }) => (
  <View
    style={{
      paddingVertical: 2,
      paddingHorizontal: 10,
      borderRadius: 12,
      backgroundColor: useTheme().colors.soft,
    }}
  >
    <Text style={{ fontSize: 12 }}>{label}</Text>
  </View>
);
