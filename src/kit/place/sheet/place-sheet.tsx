/*
 * Holds the state of one visit to the sheet: which panes are shown, and which tile is flying.
 * Touches and typing pass through `change`, which puts a new `Panes` value in place; `useSwap`
 * then supplies the styles for the coming and the leaving pane. Opening a province from its tile
 * takes a longer way: the tile is measured first, then the flight and the new pane are set
 * together, and the pane's header reports where the tile must land.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useNewest } from '@/kit/drafts/use-newest';
import type { PlaceArea, PlaceProvince, PlaceSuggestion } from '@/kit/place/names/place';
import { prepareSearch } from '@/kit/place/names/search';
import type { PlaceWords } from '@/kit/place/words';
import { measure, type TileFlight } from './flight';
import { FlyingTile } from './flying-tile';
import { Pane } from './pane';
import { browsed, firstPanes, opened, type PlacePane, provinceOf, shownPane, typed, wentBack } from './panes';
import type { TileViews } from './province-grid';
import { SearchField } from './search-field';
import { SheetFrame } from './sheet-frame';
import { useSwap } from './use-swap';
import { useVisit } from './use-visit';

export interface PlaceSheetProps {
  provinces: readonly PlaceProvince[];
  areas: readonly PlaceArea[];
  /** Ids of the chosen ones. */
  province?: string;
  area?: string;
  /** Each one leads to one of the areas. */
  suggestions: readonly PlaceSuggestion[];
  words: PlaceWords;
  /** Id of the province in which the sheet opens. */
  start?: string;
  bottomInset: number;
  onHaptic?: (kind: 'selection' | 'light') => void;
  onClose: () => void;
  onPicking?: () => void;
  onPick: (province: string, area: string) => void;
}

/** Browses provinces and their areas, searches them, and picks one area. */
export function PlaceSheet(props: PlaceSheetProps) {
  const { provinces, areas, words, start, onHaptic, onClose, onPicking, onPick } = props;
  // Read once, on mount. With either list empty the start is ignored and the sheet opens at home.
  const [panes, setPanes] = useState(() =>
    firstPanes(provinces.length > 0 && areas.length > 0 ? start : undefined),
  );
  const [flight, setFlight] = useState<TileFlight>();
  const [panel, setPanel] = useState<View | null>(null);
  const [panesTop, setPanesTop] = useState(0);
  // Read after an `await`, where `panes` is still the value from the render in which the touch
  // happened.
  const newest = useNewest(panes);
  const visit = useVisit({
    onClose,
    onPicking,
    onPick,
    onHaptic,
    // The index is stored under this very `areas` array, so a later search with the same unchanged
    // lists finds it ready.
    onEntered: () => prepareSearch(provinces, areas),
  });
  // Updates from `now`, so letters typed while the old pane was leaving are not lost.
  const swap = useSwap(panes.swaps, panes.move, () => setPanes((now) => ({ ...now, leaving: undefined })));
  const close = () => visit.close();

  /** While an area is picked, and on the way out, the panes stay as they are. */
  const change = (next: typeof panes) => {
    if (!visit.isOpen()) return;
    // Any other change ends a flight, or the tile would go on towards a button that may be gone.
    setFlight(undefined);
    setPanes(next);
  };
  // From a search in a province, the first step clears the query, the second leads home and the
  // third closes the sheet.
  const back = () => {
    if (!visit.isOpen()) return;
    const next = wentBack(panes);
    if (next) change(next);
    else close();
  };
  const openProvince = async (id: string, name: string, views?: TileViews) => {
    if (!visit.isOpen()) return;
    onHaptic?.('selection');
    // Reduced motion, a call without tile views or a panel not yet mounted all lead to the plain
    // move.
    if (visit.still || !views || !panel) return change(opened(panes, id));
    // Measuring is asynchronous and gives places in the window, so the panel is measured too, to
    // subtract its origin. A tile at y 400 in a panel at y 100 flies from 300; a title at 412
    // gives a `nameTop` of 12.
    const [tile, title, frame] = await Promise.all([views.tile, views.name, panel].map(measure));
    // Something else may have been touched meanwhile.
    if (!tile || !title || !frame || !visit.isOpen() || shownPane(newest.current).kind !== 'home') return;
    setFlight({
      id,
      name,
      from: { ...tile, x: tile.x - frame.x, y: tile.y - frame.y },
      nameTop: title.y - tile.y,
    });
    // Not through `change`, which would clear the flight just set. Both updates land in one
    // render, so the province's header knows from its start that a tile is coming.
    setPanes(opened(newest.current, id));
  };

  // The province below a search too, so the field goes on naming it while the user types.
  const stack = provinceOf(panes);
  const live = shownPane(panes);
  // The spread must come first: `onPick`, `onClose` and others are replaced by versions that go
  // through the visit. Only the first place reported for a flight is taken, so its goal stays
  // fixed; a button at y 8 in panes that begin at 120 becomes 128.
  const pane = (shown: PlacePane, isLive: boolean) => (
    <Pane
      {...props}
      pane={shown}
      isLive={isLive}
      planting={isLive ? visit.picking : undefined}
      flying={flight?.id}
      onPick={visit.pick}
      onOpen={openProvince}
      onBack={back}
      onBrowse={() => change(browsed(panes, provinces.length > 0))}
      onClose={close}
      onPlace={(place) =>
        setFlight((now) => (now && !now.to ? { ...now, to: { ...place, y: place.y + panesTop } } : now))
      }
    />
  );

  // The flying tile lies outside the clipped view of the panes, in the coordinates of the sheet,
  // and is drawn above both of them.
  return (
    <SheetFrame
      title={words.title}
      entry={visit.entry}
      still={visit.still}
      onBack={back}
      onClose={close}
      panel={setPanel}
    >
      {areas.length > 0 && (
        <View style={{ paddingHorizontal: 16, paddingBottom: 12 }}>
          <SearchField
            query={panes.query}
            placeholder={stack === undefined ? words.search : words.searchIn(nameOf(provinces, stack))}
            onType={(text) => change(typed(panes, text))}
            onClear={() => change(typed(panes, ''))}
          />
        </View>
      )}
      <View
        onLayout={({ nativeEvent }) => setPanesTop(nativeEvent.layout.y)}
        style={{ flex: 1, overflow: 'hidden' }}
      >
        {panes.leaving && (
          <Animated.View
            key={keyOf(panes.leaving)}
            aria-hidden
            style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }, swap.leaving]}
          >
            {pane(panes.leaving, false)}
          </Animated.View>
        )}
        <Animated.View key={keyOf(live)} style={[StyleSheet.absoluteFill, swap.coming]}>
          {pane(live, true)}
        </Animated.View>
      </View>
      {flight && <FlyingTile flight={flight} onLanded={() => setFlight(undefined)} />}
    </SheetFrame>
  );
}

/**
 * Gives an empty name when the id is not in the list.
 */
const nameOf = (provinces: readonly PlaceProvince[], id: string) =>
  provinces.find((province) => province.id === id)?.name ?? '';

/** A pane that leaves stays the same view, and a new one is always a fresh one. */
const keyOf = (pane: PlacePane) => (pane.kind === 'province' ? `province ${pane.id}` : pane.kind);
