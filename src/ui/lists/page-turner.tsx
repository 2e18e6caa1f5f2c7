import { View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** The server gives lists in pages of this many rows. */
const PAGE_SIZE = 50;

interface PageTurnerProps {
  offset: number;
  total: number;
  isLoading: boolean;
  onOpen: (offset: number) => void;
}

/** Turns the pages of a list; one page needs none, unless the list shrank to it while a later one was shown. */
export function PageTurner({ offset, total, isLoading, onOpen }: PageTurnerProps) {
  const { s } = useTheme();
  if (total <= PAGE_SIZE && offset === 0) return null;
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
