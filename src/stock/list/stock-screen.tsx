import { FlashList } from '@shopify/flash-list';
import { type ReactNode, useContext, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import type { RefreshBinding } from '@/core/refresh-binding';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { StockPage, StockRow as StockRowRecord } from '@/domain/records/stock';
import { categoryKey } from '@/domain/stock/stock-page';
import { between } from '@/kit/motion/between';
import { touch } from '@/kit/text/layout';
import { Pull } from '@/ui/lists/pull';
import { Stagger } from '@/ui/lists/stagger';
import { useDelayedFlag } from '@/ui/loading/use-delayed-flag';
import { Text } from '@/ui/text/text';
import { UiContext } from '@/ui/theme/ui-context';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useTheme } from '@/ui/theme/use-theme';
import { CategoryChips } from './controls/category-chips';
import { SearchBar } from './controls/search-bar';
import { SourceNotice } from './controls/source-notice';
import { type StateTab, StateTabs } from './controls/state-tabs';
import { ProductSheet } from './detail/product-sheet';
import { EmptyHint, type EmptyReason } from './rows/empty-hint';
import { GroupHeader } from './rows/group-header';
import { ListFooter } from './rows/list-footer';
import { type ListRow, listRows, rowKey } from './rows/list-rows';
import { StockRow } from './rows/stock-row';
import { StockSkeleton } from './rows/stock-skeleton';
import { useSwapIn } from './rows/use-swap-in';
import { chosenFrom, keyFor } from './source/chosen-category';
import { type StockList, useStock } from './source/use-stock';
import { useStockView } from './source/use-stock-view';
import { StockScanner } from './stock-scanner';

const nothing: Pick<StockPage, 'counts' | 'categories' | 'total'> = {
  counts: { all: 0, low: 0, out: 0, reserved: 0 },
  categories: [],
  total: 0,
};

const Gap = () => <View style={{ height: 8 }} />;

const rowType = ({ kind }: ListRow) => kind;

interface Props {
  data: CaptainSnapshot;
  header: ReactNode;
  refresh: RefreshBinding;
  readonly: boolean;
  initialFilter: StateTab;
  onRestock: () => void;
}

/** What lies in the captain's warehouse. */
export function StockScreen({ data, header, refresh, readonly, initialFilter, onRestock }: Props) {
  const tick = useHaptic();
  const density = useContext(UiContext).prefs.cardDensity;
  const view = useStockView(data.owner, initialFilter);
  const { state = 'all', category, grouped, collapsed, limit, choose, fold } = view;
  const search = view.search.trim();
  const list = useStock(data, readonly, { search, state, category, grouped }, limit);
  const [isScanning, setScanning] = useState(false);
  const [product, setProduct] = useState<StockRowRecord | null>(null);

  const { counts, categories, total } = list.page ?? nothing;
  const key = keyFor(list.source, category, categories);
  /** A category that the page no longer lists counts as none. */
  const chosen = !list.page || categories.some((one) => categoryKey(one) === key) ? key : undefined;
  const isGrouped = grouped && chosen === undefined;
  const everything = categories.reduce((sum, one) => sum + one.total, 0);
  const isFiltered = state !== 'all' || chosen !== undefined || search !== '';
  const hasChips = categories.length > 1 || categories.some(({ name }) => name);

  const shown = useSwapIn(`${state} ${chosen} ${isGrouped}`);
  // Every refresh asks for the rows again: quick answers must not make them blink.
  const isDim = useDelayedFlag(list.refreshing);
  const rows = listRows(list.rows, isGrouped ? (list.page?.groups ?? []) : null, collapsed);

  const clear = () => choose({ search: '', state: 'all', category: null });
  const withTick =
    <Given extends unknown[]>(work: (...given: Given) => void) =>
    (...given: Given) => {
      tick();
      work(...given);
    };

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
                  <GroupHeader key={item.name} group={item} onPress={() => fold(item.name)} />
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
            <View style={{ gap: 14, paddingBottom: 10 }}>
              {header}
              <SearchBar
                value={view.search}
                onChange={withTick((text) => choose({ search: text }))}
                onScan={withTick(() => setScanning(true))}
              />
              <StateTabs
                value={state === 'ok' ? 'all' : state}
                counts={counts}
                levels={list.levels}
                onChange={withTick((next) => choose({ state: next }))}
              />
              {hasChips && (
                <CategoryChips
                  categories={categories}
                  chosen={chosen}
                  grouped={grouped}
                  onGroup={withTick((next) => choose({ grouped: next }))}
                  onChoose={withTick((next) => choose({ category: next && chosenFrom(list.source, next) }))}
                />
              )}
              <SourceNotice list={list} />
              {rows.length > 0 && (
                <CountLine
                  shown={list.rows.length}
                  total={total}
                  onClear={isFiltered ? withTick(clear) : undefined}
                />
              )}
            </View>
          }
          ListEmptyComponent={
            <EmptyList
              list={list}
              reason={
                everything === 0
                  ? 'none'
                  : search || chosen || state === 'ok' || state === 'all'
                    ? 'match'
                    : state
              }
              onClear={everything > 0 && isFiltered ? clear : undefined}
            />
          }
          ListFooterComponent={
            <ListFooter list={list} onMore={list.source === 'local' ? view.showMore : list.loadMore} />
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
            setScanning(false);
            setProduct(row);
          }}
        />
      )}
    </View>
  );
}

interface CountLineProps {
  shown: number;
  total: number;
  /** Only where there is something to clear. */
  onClear?: () => void;
}

function CountLine({ shown, total, onClear }: CountLineProps) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { minHeight: 28 }]}>
      <Text style={[s.muted, { flex: 1 }]}>
        {total > shown ? `عرض ${shown} من ${total} منتج` : `${total} منتج`}
      </Text>
      {onClear && (
        <Pressable
          role="button"
          aria-label="مسح الفلاتر"
          onPress={onClear}
          hitSlop={{ top: 8, bottom: 8 }}
          style={{ minHeight: 28, minWidth: touch, justifyContent: 'center' }}
        >
          <Text style={{ fontSize: 13, fontWeight: '700', color: colors.primary }}>مسح الفلاتر</Text>
        </Pressable>
      )}
    </View>
  );
}

interface EmptyListProps {
  list: StockList;
  reason: EmptyReason;
  onClear?: () => void;
}

function EmptyList({ list, reason, onClear }: EmptyListProps) {
  if (list.loading) return <StockSkeleton />;
  if (list.refreshing) return <StockSkeleton count={3} />;
  return <EmptyHint reason={reason} onClear={onClear} />;
}
