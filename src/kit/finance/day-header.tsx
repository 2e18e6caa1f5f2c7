/*
 * Draws a single heading row in which the title takes the free width and is cut to one line,
 * beside an optional trailing text.
 */
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { figures } from './figures';

interface Props {
  title: string;
  /**
   * Set with equal-width figures, so it suits an amount; an empty string is left out like a
   * missing one.
   */
  trailing?: string;
  testID?: string;
}

/** Heads one day of a list. */
export function DayHeader({ title, trailing, testID }: Props) {
  const theme = useUITheme();
  return (
    <View testID={testID} style={[rtlRow, { gap: 8 }]}>
      <T role="heading" size={13} bold numberOfLines={1} color={theme.inkSoft} style={{ flex: 1 }}>
        {title}
      </T>
      {trailing ? (
        <T size={12} bold color={theme.inkSoft} style={figures}>
          {trailing}
        </T>
      ) : null}
    </View>
  );
}
