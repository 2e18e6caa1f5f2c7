/*
 * Puts the stock list on the screen and ties its parts together. The captain's choices go into the
 * stock hook, which brings rows from the server or from the copy on the device; from both come the
 * facts about the list, and then the flat run of headings and products that is drawn. Controls in
 * the head change the choices, which starts the same path again. A tapped row and a scanned code
 * end in the same product sheet.
 */
import { FlashList } from '@shopify/flash-list';
import { type ReactNode, useContext, useState } from 'react';
import { Animated, View } from 'react-native';
import type { RefreshBinding } from '@/core/refresh-binding';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { StockRow as StockRowRecord } from '@/domain/records/stock';
import { between } from '@/kit/motion/between';
import { Pull } from '@/ui/lists/pull';
import { Stagger } from '@/ui/lists/stagger';
import { useDelayedFlag } from '@/ui/loading/use-delayed-flag';
import { UiContext } from '@/ui/theme/ui-context';
import { ListHead } from './controls/list-head';
import { ProductSheet } from './detail/product-sheet';
import { EmptyHint } from './rows/empty-hint';
import { GroupHeader } from './rows/group-header';
import { ListFooter } from './rows/list-footer';
import { type ListRow, listRows, rowKey } from './rows/list-rows';
import { StockRow } from './rows/stock-row';
import { StockSkeleton } from './rows/stock-skeleton';
import { useSwapIn } from './rows/use-swap-in';
import { type ListFacts, listFacts } from './source/list-facts';
import { type StateFilter, type StockList, useStock } from './source/use-stock';
import { useStockView } from './source/use-stock-view';
import { StockScanner } from './stock-scanner';

/**
 * Defined outside the screen so that it stays the same component; one made during render would
 * mount every gap anew.
 */
const Gap = () => <View style={{ height: 8 }} />;

/**
 * FlashList reuses views within a type, so a heading's view is not recycled for a product.
 */
const rowType = ({ kind }: ListRow) => kind;

interface Props {
  data: CaptainSnapshot;
  header: ReactNode;
  refresh: RefreshBinding;
  readonly: boolean;
  /**
   * Read on the first render alone: a later change of this prop does not move the filter.
   */
  initialFilter: StateFilter;
  onRestock: () => void;
}

/** What lies in the captain's warehouse. */
export function StockScreen({ data, header, refresh, readonly, initialFilter, onRestock }: Props) {
  const density = useContext(UiContext).prefs.cardDensity;
  // `typed` feeds the search field and `view` carries the trimmed search. Giving the field the
  // trimmed one would swallow the space between two words as it is typed.
  const { typed, view, collapsed, limit, choose, fold, showMore } = useStockView(data.owner, initialFilter);
  const list = useStock(data, readonly, view, limit);
  const facts = listFacts(list, view);
  const [isScanning, setScanning] = useState(false);
  // Holds the row as it was when tapped or scanned; a refresh of the list does not replace it.
  const [product, setProduct] = useState<StockRowRecord | null>(null);

  // The entrance runs when the state, category or grouping changes, as from `all undefined true`
  // to `low undefined true`. The search is left out, so that the rows do not move in again at
  // every letter.
  const shown = useSwapIn(`${view.state} ${facts.chosen} ${facts.isGrouped}`);
  // Every refresh asks for the rows again: quick answers must not make them blink.
  const isDim = useDelayedFlag(list.refreshing);
  // Null means no headings at all, whereas an empty array still draws them, with totals of 0.
  const rows = listRows(list.rows, facts.isGrouped ? (list.page?.groups ?? []) : null, collapsed);
  // Grouping is not touched, and the choice also returns the list to its first rows.
  const clear = () => choose({ search: '', state: 'all', category: null });

  // Dimming and entrance sit on separate views, so their opacities multiply: a row halfway in
  // while dimmed shows at 0.5 × 0.55 = 0.275. The keys inside a cell make a recycled one mount its
  // new product afresh instead of carrying over what the last one held. The footer needs the
  // source because the copy grows by a higher limit and the server by its next page.
  return (
    <View style={{ flex: 1 }}>
      <Pull refresh={refresh}>
        <FlashList
          testID="stock-list"
          aria-busy={list.refreshing}
          data={rows}
          keyExtractor={rowKey}
          getItemType={rowType}
          renderItem={({ item }) => (
            <View style={{ opacity: isDim ? 0.55 : 1 }}>
              <Animated.View style={{ opacity: shown, transform: [{ translateY: between(shown, 10, 0) }] }}>
                {item.kind === 'group' ? (
                  <GroupHeader key={item.first} group={item} onPress={() => fold(item.name)} />
                ) : (
                  <Stagger key={item.row.product_id} index={item.place} group="stock">
                    <StockRow
                      row={item.row}
                      place={item.place}
                      low={list.low}
                      levels={list.levels}
                      density={density}
                      onPress={setProduct}
                    />
                  </Stagger>
                )}
              </Animated.View>
            </View>
          )}
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={
            <ListHead
              header={header}
              search={typed}
              view={view}
              list={list}
              facts={facts}
              onChoose={choose}
              onClear={clear}
              onScan={() => setScanning(true)}
            />
          }
          ListEmptyComponent={<EmptyList list={list} facts={facts} onClear={clear} />}
          ListFooterComponent={
            <ListFooter list={list} onMore={list.source === 'local' ? showMore : list.loadMore} />
          }
          contentContainerStyle={{ padding: 16, paddingBottom: 40 }}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          maintainVisibleContentPosition={{ disabled: true }}
        />
      </Pull>
      {product && (
        <ProductSheet
          item={product}
          low={list.low}
          levels={list.levels}
          live={list.source === 'server'}
          readonly={readonly}
          onClose={() => setProduct(null)}
          onRestock={onRestock}
        />
      )}
      {isScanning && (
        <StockScanner
          isLocal={list.source === 'local'}
          stock={data.stock}
          low={list.low}
          onClose={() => setScanning(false)}
          onFound={(row) => {
            // Both updates land in one render, so the sheet takes the scanner's place directly.
            setScanning(false);
            // The row comes from the scan and need not be among those that the filters let
            // through.
            setProduct(row);
          }}
        />
      )}
    </View>
  );
}

interface EmptyListProps {
  list: StockList;
  facts: ListFacts;
  onClear: () => void;
}

/**
 * Drawn when the list has no row at all. Folding every group does not lead here, since the
 * headings remain.
 */
function EmptyList({ list, facts: { reason, isEmpty, isFiltered }, onClear }: EmptyListProps) {
  // Has to come first: without a page the facts fall back to empty ones, and the hint would claim
  // that the warehouse holds nothing.
  if (list.loading) return <StockSkeleton />;
  // The rows held may have narrowed to none under a new filter while the answer can still bring
  // some, so it is too early for a hint.
  if (list.refreshing) return <StockSkeleton count={3} />;
  // Clearing is offered where it can help: with a filter set and products to return to.
  return <EmptyHint reason={reason} onClear={isFiltered && !isEmpty ? onClear : undefined} />;
}
