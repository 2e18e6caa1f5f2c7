import { type StyleProp, type TextStyle, View } from 'react-native';
import { nameAndSize } from '@/domain/product-size';
import { Text } from '@/ui/text/text';

interface Props {
  name: string;
  /** For the words; where there is more than one, the size may take another, and so may the words without a size. */
  lines: number;
  centered?: boolean;
  style: StyleProp<TextStyle>;
}

/** Words that are too long are cut, the size at their end never: it alone tells two bottles apart. */
export function ProductName({ name, lines, centered = false, style }: Props) {
  const [words, size] = nameAndSize(name);
  const text: StyleProp<TextStyle> = [style, centered && { textAlign: 'center' }];
  return (
    <View
      style={{
        flexDirection: 'row-reverse',
        flexWrap: lines > 1 ? 'wrap' : 'nowrap',
        justifyContent: centered ? 'center' : 'flex-start',
        columnGap: 4,
      }}
    >
      <Text numberOfLines={size === '' && lines > 1 ? lines + 1 : lines} style={text}>
        {words}
      </Text>
      {size !== '' && <Text style={[text, { flexShrink: 0 }]}>{size}</Text>}
    </View>
  );
}
