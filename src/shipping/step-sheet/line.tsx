import { View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface LineProps {
  label: string;
  value: string;
  /** Numbers that are read from left to right. */
  ltr?: boolean;
}

/** A value with its name before it. */
export function Line({ label, value, ltr = false }: LineProps) {
  const { s } = useTheme();
  return (
    <View style={[s.row, { alignItems: 'flex-start' }]}>
      <Text style={[s.muted, { minWidth: 72, lineHeight: 25 }]}>{label}</Text>
      <Text
        style={[
          { flex: 1, fontWeight: '700' },
          ltr && { textAlign: 'left', writingDirection: 'ltr', fontVariant: ['tabular-nums'] },
        ]}
      >
        {value}
      </Text>
    </View>
  );
}
