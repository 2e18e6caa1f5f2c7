/*
 * Shows how far into a list the page reaches, between a button back and a button on, and reports
 * the offset to open.
 */
import { View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { PAGE_SIZE } from './use-pager';

interface Props {
  offset: number;
  total: number;
  isLoading: boolean;
  onOpen: (offset: number) => void;
}

/** Turns the pages of a list; one page needs none. */
export function PageTurner({ offset, total, isLoading, onOpen }: Props) {
  // Stands before the early return because a hook has to run at each render.
  const { s } = useTheme();
  if (total <= PAGE_SIZE) return null;
  // May pass the total on the last page. With pages of 50 and a total of 120, offset 100 gives
  // 150: the text is cut to "120 / 120" and the way on is disabled.
  const end = offset + PAGE_SIZE;
  return (
    <View style={[s.row, { justifyContent: 'space-between' }]}>
      <Button
        outline
        label="السابق"
        disabled={isLoading || offset === 0}
        onPress={() => onOpen(Math.max(0, offset - PAGE_SIZE))}
      />
      <Text style={{ fontWeight: '700', fontVariant: ['tabular-nums'] }}>
        {`${Math.min(total, end)} / ${total}`}
      </Text>
      <Button outline label="التالي" disabled={isLoading || end >= total} onPress={() => onOpen(end)} />
    </View>
  );
}
