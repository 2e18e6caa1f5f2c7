import { PixelRatio, type StyleProp, type TextStyle, View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { Text } from './text';

interface FactsInRowProps {
  facts: readonly string[];
  style?: StyleProp<TextStyle>;
}

/** Room for a dot before each fact. */
const DOT = 14;

/** Facts with a dot between them. Lines break between facts only, and no dot is left at the end or start of a line. */
export function FactsInRow({ facts, style }: FactsInRowProps) {
  const width = DOT * useTextScale() * PixelRatio.getFontScale();
  return (
    <View style={{ overflow: 'hidden' }}>
      {/* The first dot of every line stands outside, where it doesn't show. */}
      <View style={[rtlRow, { flexWrap: 'wrap', marginRight: -width }]}>
        {facts.map((fact) => (
          <View key={fact} style={[rtlRow, { maxWidth: '100%' }]}>
            <Text aria-hidden style={[style, { width, textAlign: 'center' }]}>
              ·
            </Text>
            <Text style={[style, { flexShrink: 1 }]}>{fact}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}
