/*
 * Lays provinces out as a wrapping grid of pressable tiles, filled from the right. Each tile holds
 * its own mounted views in state, and a press hands them up with the province's id and name, so
 * that the caller can start an animation from that very tile. Nothing here decides which tile is
 * chosen or flying: both come in as ids and are compared with each province on render.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { areaCountLabel } from '@/kit/place/names/counts';
import type { PlaceProvince } from '@/kit/place/names/place';
import { Chevron } from '@/kit/text/chevron';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

/** What a tile is made of, so that it can take off from its place. */
export interface TileViews {
  tile: View;
  /**
   * Wraps the title alone, without the count beneath it.
   */
  name: View;
}

interface Props {
  /** In the order shown. */
  provinces: readonly PlaceProvince[];
  /**
   * Runs for every province on each render of the grid.
   */
  countOf: (province: string) => number;
  /** Id of the chosen one. */
  chosen?: string;
  /** Id of the one that is on its way. */
  flying?: string;
  disabled: boolean;
  /**
   * `views` is left out when a press comes before both refs are set, so the receiver has to manage
   * without them.
   */
  onOpen: (id: string, name: string, views?: TileViews) => void;
}

/**
 * Two tiles share a row: twice 46% leaves 8% for the gap of 8, which is enough from a width of 100
 * up. A third never fits, and a lone last tile grows over the whole row.
 */
export const ProvinceGrid = ({ provinces, countOf, chosen, flying, disabled, onOpen }: Props) => (
  <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}>
    {provinces.map(({ id, name }) => (
      <Tile
        key={id}
        name={name}
        count={areaCountLabel(countOf(id))}
        isChosen={id === chosen}
        isFlying={id === flying}
        disabled={disabled}
        onPress={(views) => onOpen(id, name, views)}
      />
    ))}
  </View>
);

interface TileProps {
  name: string;
  count: string;
  isChosen: boolean;
  isFlying: boolean;
  disabled: boolean;
  onPress: (views?: TileViews) => void;
}

/**
 * A flying tile only turns transparent. It keeps its place, so its neighbours do not move while it
 * is away.
 */
function Tile({ name, count, isChosen, isFlying, disabled, onPress }: TileProps) {
  const { brand, brandSoft, inkSoft, line, radius, surface } = useUITheme();
  // State setters serve as refs, so the tile renders again once its views are mounted and
  // `onPress` sees them.
  const [tile, setTile] = useState<View | null>(null);
  const [title, setTitle] = useState<View | null>(null);
  return (
    <Pressable
      ref={setTile}
      role="button"
      aria-label={name}
      accessibilityHint={count}
      aria-selected={isChosen}
      disabled={disabled}
      onPress={() => onPress(tile && title ? { tile, name: title } : undefined)}
      style={({ pressed }) => [
        rtlRow,
        {
          flexGrow: 1,
          flexBasis: '46%',
          gap: 8,
          minHeight: 62,
          paddingHorizontal: 13,
          paddingVertical: 8,
          borderWidth: 1,
          borderColor: isChosen ? brand : line,
          borderRadius: radius.md,
          backgroundColor: isChosen ? brandSoft : surface,
          opacity: isFlying ? 0 : 1,
          transform: [{ scale: pressed ? 0.97 : 1 }],
        },
      ]}
    >
      <View style={{ flex: 1 }}>
        <View ref={setTitle} collapsable={false}>
          <T bold size={16} numberOfLines={2}>
            {name}
          </T>
        </View>
        <T size={12.5} color={inkSoft}>
          {count}
        </T>
      </View>
      <View style={{ opacity: 0.7 }}>
        <Chevron color={inkSoft} />
      </View>
    </Pressable>
  );
}
