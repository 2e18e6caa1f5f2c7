/*
 * Draws one page of a pager as a list that can be pulled to refresh. The caller's head is the
 * list's own header, so it scrolls with the rows and stays when there are none. `readonly` hides
 * the rows, the empty state and the page turner, even if the pager still holds a page.
 */
import { FlashList } from '@shopify/flash-list';
import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { PageTurner } from '@/ui/lists/page-turner';
import { Pull } from '@/ui/lists/pull';
import { ListLoading } from '@/ui/loading/list-loading';

import type { Pager } from './use-pager';

const Gap = () => <View style={{ height: 10 }} />;

interface Props<Row> {
  pager: Pager<Row>;
  readonly: boolean;
  /** What stands over the rows, also without a connection. */
  children: ReactNode;
  loadingLabel: string;
  /**
   * Appears once a page without rows has come and no error is set. The error's text is not drawn
   * here, so the children have to show it.
   */
  empty: ReactElement;
  draw: (row: Row) => ReactElement;
}

/** The rows of a page under the screen's head, and the way to the other pages. */
export function PagedList<Row extends { id: string }>({
  pager: { page, isLoading, error, refresh, open },
  readonly,
  children,
  loadingLabel,
  empty,
  draw,
}: Props<Row>) {
  // Neither a page nor an error means the first load is under way. A later load keeps the old rows
  // in place of the skeleton.
  const isFirst = !page && !error;
  return (
    <Pull refresh={refresh}>
      <FlashList
        data={readonly ? [] : (page?.rows ?? [])}
        keyExtractor={(row) => row.id}
        renderItem={({ item }) => draw(item)}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={<View style={{ gap: 16, paddingBottom: 12 }}>{children}</View>}
        ListEmptyComponent={
          readonly ? null : isFirst ? <ListLoading label={loadingLabel} /> : error ? null : empty
        }
        ListFooterComponent={
          page && !readonly ? (
            <View style={{ paddingTop: 14 }}>
              <PageTurner offset={page.offset} total={page.total} isLoading={isLoading} onOpen={open} />
            </View>
          ) : null
        }
        contentContainerStyle={{ padding: 16, paddingBottom: 40 }}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
      />
    </Pull>
  );
}
