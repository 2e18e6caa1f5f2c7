/*
 * Draws a count in a pill that is a circle of 22 for short numbers and widens with the text. 99 is
 * written out and 100 becomes 99+. Zero is drawn like any other count, so a caller that wants no
 * badge then must leave it out.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { digits } from '@/kit/text/digits';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

interface Props {
  count: number;
  style?: StyleProp<ViewStyle>;
}

/** A red pill with a count, which stops counting at 99. */
export function CountBadge({ count, style }: Props) {
  const theme = useUITheme();
  return (
    <View
      style={[
        {
          minWidth: 22,
          height: 22,
          paddingHorizontal: 5,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 11,
          backgroundColor: theme.danger,
        },
        style,
      ]}
    >
      <T
        size={11}
        bold
        center
        fixed
        color={theme.surface}
        style={{ lineHeight: 16, writingDirection: 'ltr' }}
      >
        {count > 99 ? '99+' : digits(count)}
      </T>
    </View>
  );
}
