/*
 * Ends the stock list with a pager row that loads more, shows a skeleton meanwhile, or offers a
 * retry after an error.
 */
import { View } from 'react-native';
import type { StockList } from '@/stock/list/source/use-stock';
import { PagerRow } from '@/ui/lists/pager-row';
import { StockSkeleton } from './stock-skeleton';

interface Props {
  list: StockList;
  onMore: () => void;
}

/** The way to the rows that are not there yet. */
export function ListFooter({ list: { rows, more, error, left, loadAgain }, onMore }: Props) {
  // An empty list gets no footer unless there is an error, because the retry is offered here.
  if (rows.length === 0 && error === '') return null;
  return (
    <View style={{ paddingTop: 12 }}>
      <PagerRow
        hasMore={left > 0}
        left={left}
        isLoading={more}
        placeholder={<StockSkeleton count={2} label="جارٍ تحميل المزيد" />}
        error={error}
        onMore={onMore}
        onRetry={loadAgain}
      />
    </View>
  );
}
