import { View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface FactProps {
  name: string;
  value: string;
  strong?: boolean;
}

/** A value with its name: whichever is too long runs on below itself, and an amount stays whole. */
export function Fact({ name, value, strong = false }: FactProps) {
  const { s } = useTheme();
  return (
    <View style={[s.row, { gap: 12, alignItems: 'flex-start', justifyContent: 'space-between' }]}>
      <Text style={[s.muted, { lineHeight: 27 }]}>{name}</Text>
      <Text
        style={{
          flexShrink: 0,
          maxWidth: '67%',
          fontWeight: strong ? '700' : '400',
          fontVariant: ['tabular-nums'],
          textAlign: 'left',
        }}
      >
        {value}
      </Text>
    </View>
  );
}
