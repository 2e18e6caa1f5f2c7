/*
 * Stacks the controls that stand above the stock rows, from the caller's header down to the line
 * that counts the products. The controls hold no choice of their own: they read the current view
 * and the facts about the list, and report a change through `choose`, which gives a haptic tick
 * and passes it up. Chips and count line appear only when the list gives them something to show.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { touch } from '@/kit/text/layout';
import { chosenFrom } from '@/stock/list/source/chosen-category';
import type { ListFacts } from '@/stock/list/source/list-facts';
import type { StockList, StockView } from '@/stock/list/source/use-stock';
import { Text } from '@/ui/text/text';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useTheme } from '@/ui/theme/use-theme';
import { CategoryChips } from './category-chips';
import { SearchBar } from './search-bar';
import { SourceNotice } from './source-notice';
import { StateTabs } from './state-tabs';

interface Props {
  header: ReactNode;
  /** As the captain types it. */
  search: string;
  /**
   * The choices in force. The tabs and chips read them here, while the search field shows `search`
   * instead.
   */
  view: StockView;
  list: StockList;
  facts: ListFacts;
  /**
   * Gets just the fields that change, such as `{ state }`, so the receiver has to merge them into
   * the view. A null `category` lifts the category choice.
   */
  onChoose: (change: Partial<StockView>) => void;
  onClear: () => void;
  onScan: () => void;
}

/** Everything that chooses which products show. */
export function ListHead({ header, search, view, list, facts, onChoose, onClear, onScan }: Props) {
  const tick = useHaptic();
  const { counts, categories, total, chosen, isFiltered } = facts;
  // One category without a name would offer nothing to choose between. Two unnamed ones pass by
  // the count, a single named one by its name; an empty name counts as no name.
  const hasChips = categories.length > 1 || categories.some(({ name }) => name);
  // Typing goes through here too, so each change of the search text ticks.
  const choose = (change: Partial<StockView>) => {
    tick();
    onChoose(change);
  };
  return (
    <View style={{ gap: 14, paddingBottom: 10 }}>
      {header}
      <SearchBar
        value={search}
        onChange={(text) => choose({ search: text })}
        onScan={() => {
          // A scan changes no field of the view, so it bypasses `choose` and has to tick by
          // itself.
          tick();
          onScan();
        }}
      />
      <StateTabs
        value={view.state}
        counts={counts}
        levels={list.levels}
        onChange={(state) => choose({ state })}
      />
      {hasChips && (
        <CategoryChips
          categories={categories}
          chosen={chosen}
          grouped={view.grouped}
          onGroup={(grouped) => choose({ grouped })}
          onChoose={(category) => choose({ category: category && chosenFrom(list.source, category) })}
        />
      )}
      <SourceNotice list={list} />
      {list.rows.length > 0 && (
        <CountLine
          shown={list.rows.length}
          total={total}
          isFiltered={isFiltered}
          onClear={() => {
            tick();
            onClear();
          }}
        />
      )}
    </View>
  );
}

interface CountLineProps {
  shown: number;
  total: number;
  isFiltered: boolean;
  onClear: () => void;
}

/**
 * The caller draws this only when there is at least one row. With 20 rows of 57 it names both
 * numbers; with 57 of 57 it names the total alone.
 */
function CountLine({ shown, total, isFiltered, onClear }: CountLineProps) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { minHeight: 28 }]}>
      <Text style={[s.muted, { flex: 1 }]}>
        {total > shown ? `عرض ${shown} من ${total} منتج` : `${total} منتج`}
      </Text>
      {isFiltered && (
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
