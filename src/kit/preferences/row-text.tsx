/*
 * Stacks a title and an optional detail in a column that starts from a width of 100 and grows or
 * shrinks with the room its row has.
 */
import { View } from 'react-native';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

interface Props {
  title: string;
  detail?: string;
  /**
   * Colours the title only; the detail keeps its soft ink.
   */
  color?: string;
}

/** A row's title with its detail beneath. */
export function RowText({ title, detail, color }: Props) {
  const theme = useUITheme();
  return (
    <View style={{ flexGrow: 1, flexShrink: 1, flexBasis: 100 }}>
      <T bold color={color}>
        {title}
      </T>
      {detail ? (
        <T size={13} color={theme.inkSoft}>
          {detail}
        </T>
      ) : null}
    </View>
  );
}
