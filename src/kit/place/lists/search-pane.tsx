/*
 * Runs the search on each render and shows the matches in one list, provinces before areas. A
 * search that began in a province is repeated without that limit when it finds no area there, and
 * the heading, the count and the row labels all follow from which of the two results is used.
 * Picks and the way out go to the caller through callbacks. The pane keeps no state of its own;
 * its ref only serves to return the list to the top when the query or the scope changes.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef } from 'react';
import { Pressable, View } from 'react-native';
import { areaCountLabel, resultsLabel } from '@/kit/place/names/counts';
import type { PlaceArea, PlaceProvince } from '@/kit/place/names/place';
import {
  type AreaMatch,
  type PlaceSearchResult,
  type ProvinceMatch,
  searchPlaces,
} from '@/kit/place/names/search';
import { Chevron } from '@/kit/text/chevron';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { AreaRow } from './area-row';
import { Caption, Marked } from './pieces';
import { PlainButton } from './plain-button';

interface Props {
  query: string;
  /** Id of the province in which the search began. */
  scope?: string;
  provinces: readonly PlaceProvince[];
  areas: readonly PlaceArea[];
  /** Id of the chosen area. */
  area?: string;
  /**
   * Id of the area that is being picked; only rows with this id get the `planting` flag.
   */
  planting?: string;
  /**
   * Added to the list's own bottom padding of 24.
   */
  bottomInset: number;
  onArea: (area: PlaceArea) => void;
  onProvince: (id: string, name: string) => void;
  onClear: () => void;
  /** There are provinces to go back to. */
  canBrowse: boolean;
}

/**
 * A province alone is enough: a wider search that finds no area but a province still replaces the
 * empty result.
 */
const isFound = ({ areas, provinces }: PlaceSearchResult) => areas.length > 0 || provinces.length > 0;

/** Searches the province in which it began, and everywhere when nothing is found there. */
export function SearchPane({
  query,
  scope,
  provinces,
  areas,
  area,
  planting,
  bottomInset,
  onArea,
  onProvince,
  onClear,
  canBrowse,
}: Props) {
  const { inkSoft } = useUITheme();
  const list = useRef<FlashListRef<AreaMatch | ProvinceMatch>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other words have another best match, and it stands first
  useLayoutEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [query, scope]);

  // Also the result that is shown when the wider search finds nothing, so `result` is never
  // undefined.
  const inside = searchPlaces(query, provinces, areas, { province: scope });
  // The second search runs only for a scope without a matching area. One matching area in the
  // scope is enough to keep results from other provinces out.
  const everywhere =
    scope !== undefined && inside.areas.length === 0 ? searchPlaces(query, provinces, areas) : undefined;
  // An empty wider result is dropped here. Otherwise the heading would announce results from other
  // provinces above an empty list.
  const elsewhere = everywhere && isFound(everywhere) ? everywhere : undefined;
  const result = elsewhere ?? inside;
  // True only while the rows come from the scope itself. With scope `homs` and a match there it is
  // true; once the wider result takes over it is false, and rows name their province again.
  const isScoped = scope !== undefined && !elsewhere;
  // Empty when the scope's id is not among the provinces; the texts that use it then end without a
  // name.
  const scopeName = provinces.find(({ id }) => id === scope)?.name ?? '';
  // A 0 makes `resultsLabel` leave out the provinces: 12 results in one province read as "12
  // results" within a scope, and as "12 results in one province" outside it.
  const count = resultsLabel(result.total, isScoped ? 0 : result.provinceCount);

  // Province keys carry a prefix because ids come from the caller, and an area may have the same
  // id as a province. The item types keep the list from recycling a province row into an area row.
  // Holding the visible position is disabled, as it would work against the scroll to the top on a
  // new query. With "handled" taps, a row can be picked by the first tap while the keyboard is
  // open.
  return (
    <FlashList
      ref={list}
      data={[...result.provinces, ...result.areas]}
      keyExtractor={(match) => ('area' in match ? match.area.id : `province ${match.province.id}`)}
      getItemType={(match) => ('area' in match ? 'area' : 'province')}
      renderItem={({ item }) => {
        // Only area matches have the `area` key. The count beside a province is taken from the
        // full `areas` list, so it tells how many areas the province has, not how many match the
        // query.
        if (!('area' in item))
          return (
            <ProvinceRow
              match={item}
              count={areas.filter(({ province_id }) => province_id === item.province.id).length}
              onPress={() => onProvince(item.province.id, item.province.name)}
            />
          );
        // Undefined within a scope, where each row would repeat the same province, and for an area
        // whose province is not known. Label and second line then both go without it.
        const home = isScoped ? undefined : item.province?.name;
        return (
          <AreaRow
            area={item.area}
            label={home ? `${item.area.name}، ${home}` : item.area.name}
            sub={home}
            range={item.range}
            chosen={item.area.id === area}
            planting={item.area.id === planting}
            onPick={onArea}
          />
        );
      }}
      maintainVisibleContentPosition={{ disabled: true }}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListHeaderComponent={
        <View style={{ gap: 6, paddingBottom: 6 }}>
          {elsewhere && <T bold>لا نتائج في مناطق {scopeName}</T>}
          <Caption live>{isFound(result) ? `${elsewhere ? 'في محافظات أخرى · ' : ''}${count}` : ''}</Caption>
        </View>
      }
      ListEmptyComponent={
        <View style={{ alignItems: 'center', gap: 10, paddingTop: 32 }}>
          <T bold center size={17}>
            {scope === undefined ? 'لا نتائج مطابقة' : `لا نتائج في مناطق ${scopeName} ولا في غيرها`}
          </T>
          <T center size={14} color={inkSoft}>
            {canBrowse ? 'جرّبي اسماً آخر أو تصفّحي المحافظات.' : 'جرّبي اسماً آخر.'}
          </T>
          <PlainButton
            label={canBrowse ? 'تصفّح المحافظات' : 'مسح البحث'}
            onPress={onClear}
            style={{ minHeight: touch }}
          />
        </View>
      }
      ListFooterComponent={
        result.total > result.areas.length ? (
          <T center size={13} color={inkSoft} style={{ paddingTop: 12 }}>
            اكتبي حروفاً أكثر لعرض البقية.
          </T>
        ) : null
      }
      contentContainerStyle={{ paddingTop: 4, paddingHorizontal: 16, paddingBottom: bottomInset + 24 }}
    />
  );
}

interface ProvinceRowProps {
  match: ProvinceMatch;
  /** Of its areas. */
  count: number;
  onPress: () => void;
}

/**
 * `range` is what the query matched in the province's name; without one, `Marked` returns the name
 * unchanged.
 */
function ProvinceRow({ match: { province, range }, count, onPress }: ProvinceRowProps) {
  const { inkSoft, line, radius, surface, surfaceAlt } = useUITheme();
  return (
    <Pressable
      role="button"
      aria-label={`محافظة ${province.name}`}
      onPress={onPress}
      style={({ pressed }) => [
        rtlRow,
        {
          gap: 12,
          minHeight: 60,
          marginBottom: 6,
          paddingHorizontal: 14,
          paddingVertical: 8,
          borderWidth: 1,
          borderColor: line,
          borderRadius: radius.md,
          backgroundColor: pressed ? surfaceAlt : surface,
        },
      ]}
    >
      <View style={{ flex: 1 }}>
        <T bold size={16}>
          <Marked text={province.name} range={range} />
        </T>
        <T size={13} color={inkSoft}>
          محافظة · {areaCountLabel(count)}
        </T>
      </View>
      <Chevron color={inkSoft} />
    </Pressable>
  );
}
