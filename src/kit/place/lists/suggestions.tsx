/*
 * Lays suggested areas out as a horizontal strip of cards. Each suggestion is resolved by id to
 * its area, and through that to a province name, before a card is drawn; a tap hands the whole
 * area to `onPick`. The card whose area is being picked gets a second copy of its content in the
 * brand's colours, which fades in over the first. Both copies are drawn by the same component from
 * the same data, so their texts coincide.
 */
import { useRef } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { History, Person } from '@/kit/place/glyphs';
import type { PlaceArea, PlaceProvince, PlaceSuggestion } from '@/kit/place/names/place';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { withAlpha } from '@/kit/theme/colors';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { useCover } from './use-cover';

interface Props {
  /** Each one leads to one of the areas. */
  list: readonly PlaceSuggestion[];
  areas: readonly PlaceArea[];
  provinces: readonly PlaceProvince[];
  /** Id of the area that is being picked. */
  planting?: string;
  onPick: (area: PlaceArea) => void;
}

/** A strip of cards that begins at its right end. */
export function Suggestions({ list, areas, provinces, planting, onPick }: Props) {
  // Reversing the row puts the first card at the right, while a scroll view opens at its left.
  // Each change of the content's size therefore scrolls to the end without animation, or a long
  // strip would open on its last cards. `flexGrow` lets a short strip fill the width, so that its
  // cards still begin at the right.
  const strip = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={() => strip.current?.scrollToEnd({ animated: false })}
      contentContainerStyle={{ flexGrow: 1, flexDirection: 'row-reverse', gap: 8, paddingHorizontal: 16 }}
    >
      {list.map((suggestion) => {
        // A suggestion whose area is not in the list draws nothing. Cards are keyed by the area's
        // id, so `list` must not name the same area twice.
        const area = areas.find(({ id }) => id === suggestion.area);
        return area ? (
          <SuggestionCard
            key={area.id}
            suggestion={suggestion}
            name={area.name}
            province={provinces.find(({ id }) => id === area.province_id)?.name ?? ''}
            planting={area.id === planting}
            onPress={() => onPick(area)}
            gold={suggestion.tone === 'gold'}
          />
        ) : null;
      })}
    </ScrollView>
  );
}

interface CardProps {
  suggestion: PlaceSuggestion;
  name: string;
  /** Empty for an area without one. */
  province: string;
  /**
   * Mounts the cover, whose animation starts with the mount; turning it false removes the cover at
   * once, without a fade back.
   */
  planting: boolean;
  onPress: () => void;
  gold: boolean;
}

/**
 * An empty `province` makes the `&&` in the label yield the empty string, so the label ends after
 * the name instead of with a stray comma.
 */
export function SuggestionCard({ suggestion, name, province, planting, onPress, gold }: CardProps) {
  const theme = useUITheme();
  const { tag } = suggestion;
  // Shared by the card and its cover. `gold` belongs to it because it changes the glyph and the
  // weight of the tag, which must match in both copies.
  const body = { tag, name, province, gold };
  return (
    <Pressable
      role="button"
      aria-label={`${tag}: ${name}${province && `، ${province}`}`}
      onPress={onPress}
      style={({ pressed }) => ({
        minWidth: 128,
        maxWidth: 180,
        borderWidth: 1,
        borderColor: gold ? withAlpha(theme.gold, 0.55) : theme.line,
        borderRadius: theme.radius.md,
        backgroundColor: gold ? theme.goldSoft : theme.surface,
        overflow: 'hidden',
        transform: [{ scale: pressed ? 0.97 : 1 }],
      })}
    >
      <Body
        {...body}
        tagColor={gold ? theme.goldInk : theme.inkSoft}
        nameColor={theme.ink}
        provinceColor={theme.inkSoft}
      />
      {planting && <Cover {...body} />}
    </Pressable>
  );
}

interface BodyProps {
  tag: string;
  name: string;
  province: string;
  gold: boolean;
  tagColor: string;
  nameColor: string;
  provinceColor: string;
}

/**
 * Takes its colours from outside, as they are the only difference between the card and its cover.
 * Each text keeps to one line, since the card is at most 180 wide.
 */
function Body({ tag, name, province, gold, tagColor, nameColor, provinceColor }: BodyProps) {
  const Glyph = gold ? Person : History;
  return (
    <View style={{ gap: 2, paddingHorizontal: 12, paddingVertical: 10 }}>
      <View style={[rtlRow, { gap: 5 }]}>
        <Glyph color={tagColor} />
        <T bold={gold} size={12} color={tagColor} numberOfLines={1} style={{ flexShrink: 1 }}>
          {tag}
        </T>
      </View>
      <T bold numberOfLines={1} color={nameColor}>
        {name}
      </T>
      {province ? (
        <T size={12} numberOfLines={1} color={provinceColor}>
          {province}
        </T>
      ) : null}
    </View>
  );
}

/** Covers the card that is being picked. */
function Cover(body: Pick<BodyProps, 'tag' | 'name' | 'province' | 'gold'>) {
  // A theme without a `brandFill` falls back to `brand`.
  const { brand, brandFill = brand, onBrand } = useUITheme();
  const still = useReduceMotion();
  // One value drives both the fade and the growth from 0.94 to full size; with reduced motion only
  // the fade remains.
  const cover = useCover();
  return (
    <Animated.View
      aria-hidden
      style={[
        StyleSheet.absoluteFill,
        { backgroundColor: brandFill, opacity: cover },
        !still && { transform: [{ scale: between(cover, 0.94, 1) }] },
      ]}
    >
      <Body {...body} tagColor={onBrand} nameColor={onBrand} provinceColor={withAlpha(onBrand, 0.85)} />
    </Animated.View>
  );
}
