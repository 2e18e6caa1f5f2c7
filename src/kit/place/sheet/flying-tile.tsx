/*
 * Draws a copy of a province's tile that travels to the back button and turns into it on the way.
 * It waits on top of the tile until `to` is known; then `useFlight` runs `flown` from 0 to 1 once
 * and reports the landing. Everything is laid out at the goal and moved back to the tile by
 * transforms, so only transforms and opacities change during the flight.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { T } from '@/kit/text/t';
import { lineHeightOf, useType } from '@/kit/text/use-type';
import type { TileFlight } from './flight';

/** From the right edge to the name, in the tile and in the button. */
const TILE_EDGE = 14;
const PILL_EDGE = 34;

interface Props {
  flight: TileFlight;
  onLanded: () => void;
}

export function FlyingTile({ flight: { name, from, nameTop, to }, onLanded }: Props) {
  const { theme, px } = useType();
  const { brand, brandFill = brand, ink, line, onBrand, radius, surface } = theme;
  const flown = useFlight(to !== undefined, onLanded);
  // Before the goal is known the tile stands in for it, which makes every offset of the box 0 and
  // its scale 1.
  const end = to ?? from;
  // Scaling works from the centre, so the offsets are taken between centres. From x 16, width 160
  // to x 12, width 120 the centres are 96 and 72: the box starts 24 to the right at scale 1.33,
  // exactly over the tile.
  const middle = (rect: typeof from) => ({ x: rect.x + rect.width / 2, y: rect.y + rect.height / 2 });
  const start = middle(from);
  const goal = middle(end);

  const lineHeight = lineHeightOf(px(16));
  // The name is placed by its right edge, which is where it begins in both shapes.
  const nameRight = end.x + end.width - PILL_EDGE;
  // The button is measured in whole points: a name as wide as its rest would lose its last letters.
  const nameWidth = Math.max(40, end.width - 48);
  // The two looks cross-fade, and the name is drawn once in the colour of each.
  const layers = { tile: between(flown, 1, 0), pill: flown };

  // The name lies beside the scaled box, not in it, or its letters would be stretched along with
  // the box.
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
      <Animated.View
        style={{
          position: 'absolute',
          left: end.x,
          top: end.y,
          width: end.width,
          height: end.height,
          transform: [
            { translateX: between(flown, start.x - goal.x, 0) },
            { translateY: between(flown, start.y - goal.y, 0) },
            { scaleX: between(flown, from.width / end.width, 1) },
            { scaleY: between(flown, from.height / end.height, 1) },
          ],
        }}
      >
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              borderWidth: 1,
              borderColor: line,
              borderRadius: radius.md,
              backgroundColor: surface,
              opacity: layers.tile,
            },
          ]}
        />
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            { borderRadius: end.height / 2, backgroundColor: brandFill, opacity: layers.pill },
          ]}
        />
      </Animated.View>
      <Animated.View
        style={{
          position: 'absolute',
          left: nameRight - nameWidth,
          top: goal.y - lineHeight / 2,
          width: nameWidth,
          transform: [
            { translateX: between(flown, from.x + from.width - TILE_EDGE - nameRight, 0) },
            { translateY: between(flown, from.y + nameTop + lineHeight / 2 - goal.y, 0) },
          ],
        }}
      >
        <Animated.View style={{ opacity: layers.tile }}>
          <T bold size={16} color={ink} numberOfLines={1}>
            {name}
          </T>
        </Animated.View>
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: layers.pill }]}>
          <T bold size={16} color={onBrand} numberOfLines={1}>
            {name}
          </T>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

/**
 * Takes a boolean instead of the rectangle, so a new object for the same goal does not restart the
 * flight.
 */
function useFlight(hasGoal: boolean, onLanded: () => void) {
  const [flown] = useState(() => new Animated.Value(0));
  const land = useEffectEvent(onLanded);
  useEffect(() => {
    if (!hasGoal) return;
    const flight = glide(flown, 1, 300);
    // `finished` is false when the flight was stopped, as on unmount, and then no landing is
    // reported.
    flight.start(({ finished }) => {
      if (finished) land();
    });
    return () => flight.stop();
  }, [hasGoal, flown]);
  return flown;
}
