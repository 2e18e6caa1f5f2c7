/*
 * Draws the orders as one recycled list that also carries the page's header, the text for an empty
 * list and the button for more. Its rows are a cut of `shownOrders` or, when the lens groups and
 * there is no search, area headers with their orders. `useListScroll` reports movement to the
 * host, `useOrderCards` makes the props of each card, and `refs.ordersList` lets others scroll the
 * list. Folding an area and asking for more only change values outside, which come back as new
 * rows.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import { ListHeader } from '@/shell/orders/header/list-header';
import { FlashFrame } from '@/ui/banner/flash-frame';
import { Button } from '@/ui/controls/button';
import { Pull } from '@/ui/lists/pull';
import { Recycled } from '@/ui/lists/recycled';
import { Stagger } from '@/ui/lists/stagger';
import { useDrawDistance } from '@/ui/lists/use-draw-distance';
import { useSequence } from '@/ui/lists/use-sequence';
import { AreaRow } from './area-row';
import { EmptyList } from './empty-list';
import { ListPills } from './list-pills';
import {
  type AreaHeader,
  areaGroups,
  groupedRows,
  isAreaHeader,
  type ListRow,
  rowKey,
  toggleArea,
} from './list-rows';
import { SteadyCard } from './steady-card';
import { useListScroll } from './use-list-scroll';
import { useOrderCards } from './use-order-cards';

const PAGE = 100;
/**
 * Stands outside the component so that the list gets the same object on every draw. A row counts
 * as visible once 40 percent of it shows.
 */
const mostlyVisible = { itemVisiblePercentThreshold: 40 };
/** A card that flies into the header passes over the rows. */
const overRows = { zIndex: 1 };

/**
 * Made once out here: a component created inside `OrderList` would be a new type on every draw,
 * and all the gaps would be mounted again.
 */
const Gap = () => <View style={{ height: 7 }} />;

/** The orders of the chosen chip, under everything that chooses them. */
export function OrderList({ host }: { host: Host }) {
  const { prefs, lens, search, operations, flashId, listTab, listLimit, shownOrders, remember, refs } = host;
  const { savePreferences } = host.store;
  const list = useRef<FlashListRef<ListRow>>(null);
  const { isAnchored, handlers } = useListScroll(host, list);
  const cardOf = useOrderCards(host);
  const isGrouped = lens.group && search.trim() === '';
  const rows: readonly ListRow[] = isGrouped
    ? groupedRows(areaGroups(shownOrders, operations, prefs.areaOrder), prefs.collapsedAreas)
    : shownOrders.slice(0, listLimit);
  const drawDistance = useDrawDistance(rows.length > 0);
  const sequence = useSequence(rows, rowKey);
  // Grouped rows are never cut by the limit, so there is nothing more to ask for, and folded
  // orders don't count as hidden. In a flat list, 250 orders with a limit of 100 leave 150; one
  // press raises the limit to 200 and leaves 50.
  const hidden = isGrouped ? 0 : shownOrders.length - rows.length;

  // Has no list of dependencies, so the handle is made again after every draw and `showOrder`
  // searches the rows that are on the screen now.
  useImperativeHandle(refs.ordersList, () => ({
    showOrder: (id) => {
      // Searches the rows and not `shownOrders`, because headers shift the places. An order that
      // is folded away or beyond the limit isn't found, and the list stays where it is.
      const index = rows.findIndex((row) => !isAreaHeader(row) && row.id === id);
      if (index >= 0) void list.current?.scrollToIndex({ index, viewPosition: 0.15, animated: true });
    },
    toTop: (animated) => list.current?.scrollToOffset({ offset: 0, animated }),
  }));

  // The list reports places, and other orders may stand in them now.
  useEffect(() => {
    if (rows.length > 0) list.current?.recomputeViewableItems();
  }, [rows]);

  /** Rows hand their views on to others of their type: an order that waits for stock has more of them. */
  const typeOf = (row: ListRow) => {
    if (isAreaHeader(row)) return 'area';
    return host.holdMap.has(row.id) ? 'held' : 'order';
  };

  // Folds nothing by itself: it saves the new text, and the rows follow once `prefs` has it. A
  // save that fails is dropped without a message.
  const toggle = (area: AreaHeader) => {
    savePreferences({ collapsedAreas: toggleArea(prefs.collapsedAreas, area) }).catch(() => undefined);
  };

  return (
    <View style={{ flex: 1 }}>
      <Pull refresh={host.refresh}>
        <FlashList
          {...handlers}
          ref={list}
          testID="orders-list"
          data={rows}
          drawDistance={drawDistance}
          keyExtractor={rowKey}
          getItemType={typeOf}
          renderItem={({ item, index }) =>
            isAreaHeader(item) ? (
              <AreaRow key={item.key} area={item} onPress={toggle} />
            ) : (
              <Recycled of={item.id} rows={sequence}>
                <Stagger index={index} group="orders">
                  <FlashFrame on={flashId === item.id} of={item.id}>
                    <SteadyCard {...cardOf(item)} />
                  </FlashFrame>
                </Stagger>
              </Recycled>
            )
          }
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={<ListHeader host={host} />}
          ListHeaderComponentStyle={overRows}
          ListEmptyComponent={<EmptyList host={host} />}
          ListFooterComponent={
            hidden > 0 ? (
              <Button
                outline
                label={`عرض المزيد (${hidden})`}
                onPress={() => host.set({ listLimit: listLimit + PAGE })}
                style={{ marginTop: 12 }}
              />
            ) : null
          }
          contentContainerStyle={{
            paddingHorizontal: 16,
            // Room for the basket's bubble.
            paddingBottom: listTab === 'in_delivery' ? 112 : 32,
          }}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={{ disabled: !isAnchored }}
          viewabilityConfig={mostlyVisible}
          onViewableItemsChanged={({ viewableItems }) => {
            // Headers are left out, so the topmost order is remembered even when the row above it
            // is an area. With only headers in view nothing is passed on, and the order remembered
            // before stays.
            const [top] = viewableItems.flatMap(({ item }) => (isAreaHeader(item) ? [] : item.id));
            if (top) remember({ topOrder: top });
          }}
        />
      </Pull>
      <ListPills host={host} />
    </View>
  );
}
