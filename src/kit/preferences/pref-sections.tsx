/*
 * Lays section tiles side by side in equal widths and slides one highlight beneath them. The
 * chosen key becomes an index, the index drives an animated position, and that position both moves
 * the highlight and goes to every tile, so their colours change along with it. The bar acts as a
 * radio group, and pressing the open tile reports nothing.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import { radioKeys } from '@/kit/choice/radio-keys';
import { shiftLeft, useHighlight } from '@/kit/choice/use-highlight';
import { rtlRow } from '@/kit/text/layout';
import { useUITheme } from '@/kit/theme/ui-context';
import { type PrefSectionItem, SectionTile } from './section-tile';

/** Free inside the bar's edge, and between two tiles. */
const GAP = 4;
/**
 * Tiles narrower than this get a smaller label.
 */
const NARROW_TILE = 52;

interface Props<Key extends string> {
  items: readonly PrefSectionItem<Key>[];
  value: NoInfer<Key>;
  onChange: (key: Key) => void;
  testID?: string;
}

/** The bar of section tiles, with a highlight that glides to the chosen one. */
export function PrefSections<Key extends string>({ items, value, onChange, testID }: Props<Key>) {
  const theme = useUITheme();
  // Stays 0 until the first layout; the highlight is not drawn before that, as its width is
  // unknown.
  const [width, setWidth] = useState(0);
  // A value that matches no item gives -1, which becomes 0: the first tile then counts as open.
  const active = Math.max(
    0,
    items.findIndex((item) => item.key === value),
  );
  const position = useHighlight(active);
  // At least 1, so that an empty list does not divide by zero.
  const tiles = Math.max(1, items.length);
  // With three tiles in 316, 8 go to the edges and 8 to the two gaps, which leaves 100 for each.
  // The highlight then moves 104 a step, a tile and its gap.
  const tile = width > 0 ? (width - 2 * GAP - GAP * (tiles - 1)) / tiles : 0;
  return (
    <View
      role="radiogroup"
      aria-label="أقسام التفضيلات"
      testID={testID}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={[
        rtlRow,
        {
          alignItems: 'stretch',
          gap: GAP,
          padding: GAP,
          borderRadius: theme.radius.lg,
          backgroundColor: theme.surfaceAlt,
        },
      ]}
      {...radioKeys}
    >
      {tile > 0 && (
        <Animated.View
          style={[
            { position: 'absolute', top: GAP, bottom: GAP, right: GAP, width: tile },
            { borderRadius: theme.radius.md, backgroundColor: theme.brandFill ?? theme.brand },
            shiftLeft(position, tile + GAP),
          ]}
        />
      )}
      {items.map((item, index) => (
        <SectionTile
          key={item.key}
          item={item}
          index={index}
          active={index === active}
          position={position}
          compact={tile > 0 && tile < NARROW_TILE}
          onPress={() => index !== active && onChange(item.key)}
        />
      ))}
    </View>
  );
}
