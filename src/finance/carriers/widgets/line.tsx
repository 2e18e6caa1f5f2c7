import { View } from 'react-native';
import { figures } from '@/kit/finance/figures';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  label: string;
  value: string;
  /** What the sheet is about. */
  strong?: boolean;
  testID?: string;
}

/** A value of a settlement with its name. */
export const Line = ({ label, value, strong = false, testID }: Props) => (
  <View
    style={{
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: 12,
      minHeight: 32,
    }}
  >
    <Text style={{ flex: 1, fontSize: 14, color: useTheme().colors.muted }}>{label}</Text>
    <Text
      testID={testID}
      style={{
        // An amount can't be broken: the label makes room for it.
        flexShrink: 0,
        maxWidth: '70%',
        textAlign: 'left',
        fontSize: strong ? 16 : 14,
        fontWeight: strong ? '700' : '400',
        ...figures,
      }}
    >
      {value}
    </Text>
  </View>
);
