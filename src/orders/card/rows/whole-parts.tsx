import { PixelRatio, type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';

interface WholePartsProps {
  parts: readonly string[];
  fontSize: number;
  style?: StyleProp<ViewStyle>;
}

const LINE = 22;

/**
 * A caption on one line that loses its last parts where there is no room. They fall into a second line, which doesn't
 * show: half of a time would be another time.
 */
export function WholeParts({ parts, fontSize, style }: WholePartsProps) {
  const { s } = useTheme();
  const height = LINE * useTextScale() * PixelRatio.getFontScale();
  return (
    <View
      style={[
        { flexDirection: 'row-reverse', flexWrap: 'wrap', columnGap: 4, height, overflow: 'hidden' },
        style,
      ]}
    >
      {parts.map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the next order's parts take the place of these
        <Text key={index} numberOfLines={1} style={[s.muted, { fontSize, lineHeight: LINE }]}>
          {index === 0 ? part : `· ${part}`}
        </Text>
      ))}
    </View>
  );
}
