import { View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { hintHeight, useReadingScale } from '@/wallet/widgets/use-reading-scale';

/** What the button below will do, or waits for; it keeps its room whatever it says. */
export function Hint({ text, lines = 2 }: { text: string; lines?: 1 | 2 }) {
  const { s } = useTheme();
  const room = hintHeight(useReadingScale());
  return (
    <View style={{ minHeight: (room * lines) / 2, justifyContent: 'center' }}>
      <Text numberOfLines={lines} aria-live="polite" style={[s.muted, { textAlign: 'center' }]}>
        {text}
      </Text>
    </View>
  );
}
