/*
 * Shows one pane of the sheet: the results of a search, the areas of a province, or home with its
 * suggestions and province tiles. It holds no state; what to show comes in through `pane`, and
 * every touch goes back out through the callbacks. The sheet may render two at once during a move,
 * and `isLive` tells them apart. Areas are grouped by province on each render, for both the counts
 * on the tiles and the list inside a province.
 */
import { ScrollView, View } from 'react-native';
import { AreaList } from '@/kit/place/lists/area-list';
import { NoAreas } from '@/kit/place/lists/no-areas';
import { Caption } from '@/kit/place/lists/pieces';
import { SearchPane } from '@/kit/place/lists/search-pane';
import { Suggestions } from '@/kit/place/lists/suggestions';
import { provinceCountLabel } from '@/kit/place/names/counts';
import { sortPlaces } from '@/kit/place/names/order';
import type { PlaceArea, PlaceProvince, PlaceSuggestion } from '@/kit/place/names/place';
import type { PlaceWords } from '@/kit/place/words';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Rect } from './flight';
import type { PlacePane } from './panes';
import { ProvinceGrid, type TileViews } from './province-grid';
import { ProvinceHeader } from './province-header';

interface Props {
  pane: PlacePane;
  /** The other one is on its way out and takes no touches. */
  isLive: boolean;
  provinces: readonly PlaceProvince[];
  areas: readonly PlaceArea[];
  /** Ids of the chosen ones. */
  province?: string;
  area?: string;
  suggestions: readonly PlaceSuggestion[];
  words: PlaceWords;
  bottomInset: number;
  /** Id of the area that is being picked. */
  planting?: string;
  /** Id of the province whose tile is on its way to its button. */
  flying?: string;
  onPick: (area: PlaceArea) => void;
  /**
   * Without `views` there is nothing to measure, so the province opens with no tile flying.
   */
  onOpen: (id: string, name: string, views?: TileViews) => void;
  onBack: () => void;
  onBrowse: () => void;
  onClose: () => void;
  /**
   * The place is relative to the area that holds the panes; the sheet adds that area's own top.
   */
  onPlace: (place: Rect) => void;
}

export function Pane(props: Props) {
  const { pane, isLive, provinces, areas, area, bottomInset, planting, onPick } = props;
  const { inkSoft } = useUITheme();
  const list = { area, planting, bottomInset, onPick };
  const within = areasByProvince(areas);

  // A search comes before the checks for empty lists, which belong to home alone.
  if (pane.kind === 'search')
    return (
      <SearchPane
        query={pane.query}
        scope={pane.scope}
        provinces={provinces}
        areas={areas}
        area={area}
        planting={planting}
        bottomInset={bottomInset}
        onArea={onPick}
        onProvince={props.onOpen}
        onClear={props.onBrowse}
        canBrowse={provinces.length > 0}
      />
    );
  if (pane.kind === 'province') {
    // A province without areas has no group at all, so the empty list stands in and the header
    // counts 0.
    const inside = within.get(pane.id) ?? [];
    return (
      <View style={{ flex: 1 }}>
        <ProvinceHeader
          name={provinces.find(({ id }) => id === pane.id)?.name ?? ''}
          count={inside.length}
          isAwaited={props.flying === pane.id}
          disabled={!isLive}
          onBack={props.onBack}
          onPlace={props.onPlace}
        />
        <AreaList
          {...list}
          list={inside}
          empty={
            <T center color={inkSoft} style={{ padding: 32 }}>
              لا توجد مناطق في هذه المحافظة بعد.
            </T>
          }
        />
      </View>
    );
  }
  // The order matters: with both lists empty this message wins over an empty area list.
  if (areas.length === 0) return <NoAreas onClose={props.onClose} />;
  // With no provinces to browse, all areas are listed directly, including those that name a
  // province.
  if (provinces.length === 0) return <AreaList {...list} list={areas} header={<Suggested {...props} />} />;
  // A tile counts only areas that carry its id. An area without a province appears under no tile
  // here, though it is still in the `areas` handed to the search.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingBottom: bottomInset + 24 }}
    >
      <Suggested {...props} />
      <View style={{ gap: 8, paddingHorizontal: 16 }}>
        <Caption end={provinceCountLabel(provinces.length)}>{props.words.provinces}</Caption>
        <ProvinceGrid
          provinces={sortPlaces(provinces)}
          countOf={(id) => within.get(id)?.length ?? 0}
          chosen={props.province}
          flying={props.flying}
          disabled={!isLive}
          onOpen={props.onOpen}
        />
      </View>
    </ScrollView>
  );
}

function Suggested({ suggestions, words, areas, provinces, planting, onPick }: Props) {
  if (suggestions.length === 0) return null;
  return (
    <View style={{ gap: 8, paddingBottom: 18 }}>
      <View style={{ paddingHorizontal: 16 }}>
        <Caption>{words.suggestions}</Caption>
      </View>
      <Suggestions
        list={suggestions}
        areas={areas}
        provinces={provinces}
        planting={planting}
        onPick={onPick}
      />
    </View>
  );
}

/**
 * Groups keep the order of the given list. Of A in homs, B without a province and C in homs, the
 * result is homs with A and C; B is left out.
 */
function areasByProvince(areas: readonly PlaceArea[]) {
  const groups = new Map<string, PlaceArea[]>();
  for (const area of areas) {
    // An empty id counts as no province, just like a missing one.
    if (!area.province_id) continue;
    const group = groups.get(area.province_id);
    if (group) group.push(area);
    else groups.set(area.province_id, [area]);
  }
  return groups;
}
