import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import type { SlideValues } from './slide-motion';
import { slideRules } from './slide-rules';

export const THUMB = 48;

/** Between the thumb and the track's edges. */
export const PAD = 4;

const SHEEN = 96;

/** What follows from the animated values, so that no frame of a motion draws the control again. */
export function slideLooks(values: SlideValues, trackWidth: number, travel: number) {
  const { offset, thumbScale, halo, dock, train, flight, sheen } = values;

  /** From one share of the thumb's way to another. */
  const along = (from: number, to: number, ...range: [number, number] | [string, string]) =>
    offset.interpolate({
      inputRange: [-to * Math.max(1, travel), -from * Math.max(1, travel)],
      outputRange: range.toReversed(),
      extrapolate: 'clamp',
    });
  const { morph } = slideRules;
  const thumbCentre = trackWidth - THUMB / 2 - PAD;

  return {
    fill: {
      opacity: offset.interpolate({ inputRange: [-12, 0], outputRange: [1, 0], extrapolate: 'clamp' }),
      transform: [{ translateX: Animated.add(offset, thumbCentre) }],
    },
    /** What lies in the fill and stands still while it moves. */
    inFill: { transform: [{ translateX: Animated.multiply(Animated.add(offset, thumbCentre), -1) }] },
    thumbHost: { transform: [{ translateX: offset }] },
    thumb: { transform: [{ scale: thumbScale }] },
    halo: { opacity: between(halo, 0, 0.22), transform: [{ scale: between(halo, 0.8, 1.45) }] },
    chevron: {
      opacity: along(morph - 0.1, morph + 0.02, 1, 0),
      transform: [{ rotate: along(morph - 0.1, morph + 0.02, '0deg', '40deg') }],
    },
    plane: {
      opacity: Animated.multiply(along(morph - 0.04, morph + 0.08, 0, 1), between(flight, 1, 0)),
      transform: [
        { translateX: between(flight, 0, -30) },
        { translateY: between(flight, 0, -10) },
        { rotate: between(flight, '0deg', '-14deg') },
        { rotate: along(morph - 0.04, morph + 0.08, '-45deg', '0deg') },
        { scale: along(morph - 0.04, morph + 0.08, 0.6, 1) },
      ],
    },
    restingDock: { opacity: between(dock, 0.28, 0), transform: [{ scale: between(dock, 0.9, 1) }] },
    litDock: { opacity: dock, transform: [{ scale: between(dock, 0.9, 1) }] },
    sheen: { width: SHEEN, transform: [{ translateX: between(sheen, trackWidth, -SHEEN) }] },
    train: { transform: [{ translateX: between(train, 0, -10) }] },
    /** The light runs leftward, from the first chevron at the right. */
    trainDots: [0, 1, 2].map((index) => ({
      opacity: train.interpolate({
        inputRange: [0.05, 0.3, 0.6].map((start) => start + 0.16 * index),
        outputRange: [0, 1, 0],
        extrapolate: 'clamp',
      }),
    })),
  };
}
