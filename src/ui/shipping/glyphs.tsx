/*
 * Describes five shipping drawings as pairs of functions: `draw` turns a size, a colour and three
 * animated values into SVG layers, and `play` builds the animation that drives those same values.
 * Nothing here creates, resets or starts anything; `MovingGlyph` owns the values, sets them to 0,
 * starts what `play` returns and puts them in their end state on cleanup. Both halves must agree
 * on the values they use: one that `draw` reads but `play` leaves alone would stay at 0.
 */
import type { ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { Path } from 'react-native-svg';
import type { ShippingGlyphName } from '@/domain/shipping/steps';
import { between } from '@/kit/motion/between';
import { DrawnPath } from '@/kit/motion/drawn-stroke';
import { glide, redraw } from '@/kit/motion/glide';
import { ease } from '@/kit/motion/timing';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { GlyphLayer } from './glyph-layer';
import { glyphLines } from './glyph-lines';

/** Each from 0 to 1. Only `pose` moves views; the other two draw lines. */
export interface GlyphValues {
  pose: Animated.Value;
  line: Animated.Value;
  ring: Animated.Value;
}

interface Look extends GlyphValues {
  size: number;
  color: string;
}

interface Glyph {
  draw: (look: Look) => ReactNode;
  play: (values: GlyphValues) => Animated.CompositeAnimation;
  /** Where `pose` ends: the truck comes back to where it started. */
  finished: 0 | 1;
}

const truck: Glyph = {
  finished: 0,
  // Two layers share `pose`: the first keeps full opacity up to 0.2 and then fades to 0.45, while
  // the second slides left by a quarter of the size, 6 at size 24.
  draw: ({ size, color, pose }) => (
    <>
      <GlyphLayer
        size={size}
        color={color}
        style={{ opacity: pose.interpolate({ inputRange: [0, 0.2, 1], outputRange: [1, 1, 0.45] }) }}
      >
        <Path d={glyphLines.truck[0]} />
      </GlyphLayer>
      <GlyphLayer
        size={size}
        color={color}
        style={{ transform: [{ translateX: between(pose, 0, -size / 4) }] }}
      >
        <Path d={glyphLines.truck[1]} />
      </GlyphLayer>
    </>
  ),
  play: ({ pose }) => Animated.sequence([glide(pose, 1, 900, ease.inOut), glide(pose, 0, 900, ease.inOut)]),
};

const parcel: Glyph = {
  finished: 1,
  // The drop scales with the drawing: it starts 10 above its place at size 24 and 20 above at size
  // 48.
  draw: ({ size, color, pose, line }) => (
    <GlyphLayer
      size={size}
      color={color}
      style={{ transform: [{ translateY: between(pose, (-10 * size) / 24, 0) }] }}
    >
      <Path d={glyphLines.parcel[0]} />
      <DrawnPath length={14} drawn={line} d={glyphLines.parcel[1]} />
    </GlyphLayer>
  ),
  play: ({ pose, line }) => Animated.sequence([glide(pose, 1, 200, ease.pop), redraw(line, 1, 120)]),
};

const check: Glyph = {
  finished: 1,
  draw: ({ size, color, line, ring }) => (
    <GlyphLayer size={size} color={color}>
      <DrawnPath length={18 * Math.PI} drawn={ring} d={glyphLines.check[0]} />
      <DrawnPath length={14} drawn={line} d={glyphLines.check[1]} />
    </GlyphLayer>
  ),
  play: ({ line, ring }) => Animated.sequence([redraw(ring, 1, 260), redraw(line, 1, 220)]),
};

const returned: Glyph = {
  finished: 1,
  draw: ({ size, color, pose, line }) => (
    <>
      <GlyphLayer
        size={size}
        color={color}
        style={{
          transform: [
            {
              rotate: pose.interpolate({
                inputRange: [0, 0.5, 1],
                outputRange: ['-200deg', '24deg', '0deg'],
              }),
            },
          ],
        }}
      >
        <Path d={glyphLines.return[0]} />
      </GlyphLayer>
      <GlyphLayer size={size} color={color}>
        <DrawnPath length={20} drawn={line} d={glyphLines.return[1]} />
      </GlyphLayer>
    </>
  ),
  // The turn swings 24 degrees past its goal half-way, and both values get the same time so that
  // turn and stroke end together.
  play: ({ pose, line }) => {
    const ms = shippingMotion.success + 40;
    return Animated.parallel([glide(pose, 1, ms), redraw(line, 1, ms)]);
  },
};

const alert: Glyph = {
  finished: 1,
  draw: ({ size, color, pose }) => (
    <GlyphLayer
      size={size}
      color={color}
      style={{
        transform: [
          {
            rotate: pose.interpolate({
              inputRange: [0, 1 / 6, 2 / 6, 3 / 6, 4 / 6, 5 / 6, 1],
              outputRange: ['0deg', '-4deg', '4deg', '-4deg', '4deg', '-4deg', '0deg'],
            }),
          },
        ],
      }}
    >
      <Path d={glyphLines.fail[0]} />
    </GlyphLayer>
  ),
  // Six equal stretches of `pose` at even speed give one `shakeStep` to each; another easing would
  // make the swings uneven.
  play: ({ pose }) => glide(pose, 1, 6 * shippingMotion.shakeStep, Easing.linear),
};

/**
 * `ShippingGlyph` falls back to `fail` for a name not found here, so that key must stay.
 */
export const glyphs: Record<ShippingGlyphName, Glyph> = {
  truck,
  parcel,
  check,
  return: returned,
  fail: alert,
};
