import type { ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { Circle, Path } from 'react-native-svg';
import type { ShippingGlyphName } from '@/domain/shipping/steps';
import { between } from '@/kit/motion/between';
import { DrawnCircle, DrawnPath } from '@/kit/motion/drawn-stroke';
import { glide, redraw } from '@/kit/motion/glide';
import { ease } from '@/kit/motion/timing';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { GlyphLayer } from './glyph-layer';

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
  draw: ({ size, color, pose }) => (
    <>
      <GlyphLayer
        size={size}
        color={color}
        style={{ opacity: pose.interpolate({ inputRange: [0, 0.2, 1], outputRange: [1, 1, 0.45] }) }}
      >
        <Path d="M21 6.5h2M21 10h1.2M21 13.5h2" />
      </GlyphLayer>
      <GlyphLayer
        size={size}
        color={color}
        style={{ transform: [{ translateX: between(pose, 0, -size / 4) }] }}
      >
        <Path d="M8.2 6.5h10v10h-10zM8.2 9.7H5.1L1.9 13.2v3.3h6.3" />
        <Circle cx={5.4} cy={17.5} r={1.8} />
        <Circle cx={14.6} cy={17.5} r={1.8} />
      </GlyphLayer>
    </>
  ),
  play: ({ pose }) => Animated.sequence([glide(pose, 1, 900, ease.inOut), glide(pose, 0, 900, ease.inOut)]),
};

const parcel: Glyph = {
  finished: 1,
  draw: ({ size, color, pose, line }) => (
    <GlyphLayer
      size={size}
      color={color}
      style={{ transform: [{ translateY: between(pose, (-10 * size) / 24, 0) }] }}
    >
      <Path d="M12 3.8 20.4 8v8.2L12 20.4l-8.4-4.2V8zM3.6 8l8.4 4.2L20.4 8M12 12.2v8.2" />
      <DrawnPath length={14} drawn={line} d="M7.8 6 16.2 10" />
    </GlyphLayer>
  ),
  play: ({ pose, line }) => Animated.sequence([glide(pose, 1, 200, ease.pop), redraw(line, 1, 120)]),
};

const check: Glyph = {
  finished: 1,
  draw: ({ size, color, line, ring }) => (
    <GlyphLayer size={size} color={color}>
      <DrawnCircle drawn={ring} cx={12} cy={12} r={9} transform="rotate(-90 12 12)" />
      <DrawnPath length={14} drawn={line} d="M7.5 12.4 10.6 15.4 16.6 9" />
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
            { scaleX: -1 },
            {
              rotate: pose.interpolate({
                inputRange: [0, 0.5, 1],
                outputRange: ['200deg', '-24deg', '0deg'],
              }),
            },
          ],
        }}
      >
        <Path d="M6 7.5A7.5 7.5 0 1 1 4.5 12M5.6 3.6 6 7.5l3.9-.4" />
      </GlyphLayer>
      <GlyphLayer size={size} color={color}>
        <DrawnPath length={20} drawn={line} d="M9.5 10.5h5v5h-5z" />
      </GlyphLayer>
    </>
  ),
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
      <Path d="M5.6 16.6V10.4a6.4 6.4 0 0 1 12.8 0v6.2l1.6 1.4H4zM10.2 20.8a2 2 0 0 0 3.6 0M12 8.2v3.4M12 14.4v.1" />
    </GlyphLayer>
  ),
  play: ({ pose }) => glide(pose, 1, 6 * shippingMotion.shakeStep, Easing.linear),
};

export const glyphs: Record<ShippingGlyphName, Glyph> = {
  truck,
  parcel,
  check,
  return: returned,
  fail: alert,
};
