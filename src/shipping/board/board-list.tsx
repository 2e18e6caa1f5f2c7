/*
 * Draws the prepared board rows as one recycled list and turns presses into calls to the caller.
 * `BoardList` receives the rows in their final order, and `Row` picks a component by each row's
 * `kind`. Opening a section, filtering it or asking for more goes out through `onView` as a change
 * to that section, and becomes visible only when new `rows` come in. No section state is kept
 * here.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { memo, type ReactElement, type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import type { RefreshBinding } from '@/core/refresh-binding';
import { sameValue } from '@/domain/draft-changes';
import type { Order } from '@/domain/records/order';
import type { ShippingSectionKey } from '@/domain/shipping/board';
import { dismissKeyboard } from '@/platform/keyboard';
import { Button } from '@/ui/controls/button';
import { useSteady } from '@/ui/hooks/use-steady';
import { Pull } from '@/ui/lists/pull';
import { Recycled } from '@/ui/lists/recycled';
import { Stagger } from '@/ui/lists/stagger';
import { useAnchor } from '@/ui/lists/use-anchor';
import { useDrawDistance } from '@/ui/lists/use-draw-distance';
import { useSequence } from '@/ui/lists/use-sequence';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { type BoardRow, PAGE, type SectionView } from './board-rows';
import { ActionStrip } from './rows/action-strip';
import { AreaHeading } from './rows/area-heading';
import { FilterRow } from './rows/filter-row';
import { SectionHeader } from './rows/section-header';

interface RowContent {
  /** Customers whose parcel waits, and those of them who can be reminded today. */
  pickups: number;
  waiting: number;
  /**
   * The caller draws the card itself; `place` runs on across sections and does not restart in
   * each.
   */
  renderOrder: (order: Order, section: ShippingSectionKey, place: number) => ReactNode;
  /**
   * `change` names only what changes, such as `{ isOpen: false }`. The caller has to lay it over
   * the section's earlier view: taken as the whole view, it would reset the limit and the filter.
   */
  onView: (section: ShippingSectionKey, change: SectionView) => void;
  onRemindAll: () => void;
  onFollow: () => void;
}

interface BoardListProps extends RowContent {
  /**
   * Keys must be unique over the whole board, as both the list and the sequence tell rows apart by
   * them.
   */
  rows: readonly BoardRow[];
  header: ReactElement;
  /** Stands in place of the rows while there are none. */
  empty: ReactElement;
  refresh: RefreshBinding;
}

/**
 * Keys come from the section or order and not from the position, so a row stays the same row when
 * others appear above it.
 */
const keyOf = ({ key }: BoardRow) => key;
/**
 * Cells are reused only among rows of one kind, so a card's cell never has to turn into a heading.
 */
const typeOf = ({ kind }: BoardRow) => kind;

/** The others keep a state of their own: they are drawn anew. */
const handedOn: readonly BoardRow['kind'][] = ['order', 'area', 'filters'];

/** The board's sections, one below the other. */
export function BoardList({ rows, header, empty, refresh, ...given }: BoardListProps) {
  const list = useRef<FlashListRef<BoardRow>>(null);
  const { isAnchored, follow } = useAnchor(list);
  // The steady `onView` has to come after the spread, or the given one would win. `SteadyFilters`
  // compares its props, and a function made anew on each draw could count as a change.
  const content = { ...given, onView: useSteady(given.onView) };
  const drawDistance = useDrawDistance(rows.length > 0);
  const sequence = useSequence(rows, keyOf);
  // Rows of the kinds in `handedOn` go through `Recycled` and carry no React key, so a reused cell
  // keeps its views. The others have a key and are mounted anew when their cell gets another row.
  // A section heading below the first row gets 12 of space above it, everything else 8. Each
  // scroll offset goes to `follow`, while `isAnchored` decides whether the list holds its visible
  // position.
  return (
    <Pull refresh={refresh}>
      <FlashList
        ref={list}
        testID="shipping-list"
        data={rows}
        drawDistance={drawDistance}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={({ item, index }) =>
          handedOn.includes(item.kind) ? (
            <View style={{ paddingTop: 8 }}>
              <Recycled of={item.key} rows={sequence}>
                <Row row={item} {...content} />
              </Recycled>
            </View>
          ) : (
            <View key={item.key} style={{ paddingTop: index > 0 && item.kind === 'section' ? 12 : 8 }}>
              <Row row={item} {...content} />
            </View>
          )
        }
        ListHeaderComponent={header}
        ListEmptyComponent={empty}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 32 }}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={dismissKeyboard}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        maintainVisibleContentPosition={{ disabled: !isAnchored }}
      />
    </Pull>
  );
}

function Row({ row, ...content }: RowContent & { row: BoardRow }) {
  const { section } = row;
  const { waiting, pickups, onView } = content;
  // Each case narrows `row` to the fields of its kind. A new kind in `BoardRow` needs a case here,
  // or the function ends without returning anything to draw.
  switch (row.kind) {
    case 'section':
      return (
        <SectionHeader
          section={row.look}
          count={row.count}
          isOpen={row.isOpen}
          onPress={() => onView(section, { isOpen: !row.isOpen })}
        />
      );
    // With 2 waiting of 5 pickups the hint reads "2 of 5"; at 0 it says today's reminders are
    // done, and the strip can still be pressed.
    case 'remind':
      return (
        <ActionStrip
          testID="remind-customers"
          tone="warning"
          icon="wa"
          label="ذكّر الزبائن"
          hint={waiting > 0 ? `${waiting} من ${pickups} ينتظرون` : 'تمت تذكيرات اليوم'}
          onPress={content.onRemindAll}
        />
      );
    case 'follow':
      return (
        <ActionStrip
          testID="follow-company-action"
          tone="danger"
          icon="pin"
          label="تابع الشركة"
          hint="تتبّع واستلام المرتجع"
          onPress={content.onFollow}
        />
      );
    case 'filters':
      return <SteadyFilters row={row} onView={onView} />;
    // An undefined filter counts as no filter in `boardRows`, so the section shows its orders
    // again.
    case 'nothing':
      return <NothingPasses onClear={() => onView(section, { filter: undefined })} />;
    case 'area':
      return <AreaHeading label={row.label} count={row.count} />;
    case 'order':
      return (
        <Stagger index={row.place} group="shipping-list">
          {content.renderOrder(row.order, section, row.place)}
        </Stagger>
      );
    // Grows from the limit in force: 31 orders at limit 30 leave 1 hidden, and a press asks for
    // 60, after which this row is gone.
    case 'more':
      return (
        <Button
          outline
          label={`عرض المزيد (${row.hidden})`}
          onPress={() => onView(section, { limit: row.limit + PAGE })}
        />
      );
  }
}

interface FiltersProps {
  row: BoardRow & { kind: 'filters' };
  onView: RowContent['onView'];
}

/**
 * Each choice copies the filter and replaces one part, so the three combine: area `b` followed by
 * chip `closed` gives both. The copy starts from the filter that `filterInForce` returned, not
 * from the stored one.
 */
function Filters({ row, onView }: FiltersProps) {
  const { section, options, filter } = row;
  return (
    <View style={{ gap: 8 }}>
      <FilterRow
        testID={`filter-${section}-chip`}
        label="تصفية حسب الحالة"
        options={options.chips}
        value={filter.chip}
        onChange={(chip) => onView(section, { filter: { ...filter, chip } })}
      />
      <FilterRow
        testID={`filter-${section}-area`}
        label="تصفية حسب المنطقة"
        options={options.areas}
        value={filter.area}
        onChange={(area) => onView(section, { filter: { ...filter, area } })}
      />
      <FilterRow
        testID={`filter-${section}-company`}
        label="تصفية حسب الشركة"
        options={options.companies}
        value={filter.company}
        onChange={(company) => onView(section, { filter: { ...filter, company } })}
      />
    </View>
  );
}

/** A refresh counts all options anew, and changes few. */
const SteadyFilters = memo(Filters, sameValue);

/**
 * Shown when a section holds orders but its filter lets none through; the button drops chip, area
 * and company together.
 */
function NothingPasses({ onClear }: { onClear: () => void }) {
  const { s } = useTheme();
  return (
    <View style={{ alignItems: 'center', gap: 8, paddingVertical: 8 }}>
      <Text style={[s.muted, { textAlign: 'center' }]}>لا طلبات بهذا الاختيار.</Text>
      <Button outline label="عرض الكل" onPress={onClear} />
    </View>
  );
}
