import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { placeTiming } from '@/kit/place/timing';
import { useReduceMotion } from '@/kit/theme/ui-context';

const STILL_MS = 220;

/** Runs once from 0 to 1, from the moment in which a row is picked. */
export function usePlantClock() {
  const still = useReduceMotion();
  const [clock] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = glide(clock, 1, still ? STILL_MS : placeTiming.plant, (progress) => progress);
    run.start();
    return () => run.stop();
  }, [clock, still]);
  return clock;
}

/** A value by the milliseconds since the pick; the ends hold. */
const keyed = (clock: Animated.Value, frames: Record<number, number>) =>
  clock.interpolate({
    inputRange: Object.keys(frames).map((ms) => Number(ms) / placeTiming.plant),
    outputRange: Object.values(frames),
    extrapolate: 'clamp',
  });

/** What a picked row goes through: it gives way, the brand's fill sweeps over it, and a pin drops into it. */
export function plantMotion(clock: Animated.Value, width: number) {
  const sweep = keyed(clock, { 160: 0, 210: 0.45, 260: 0.72, 320: 0.92, 380: 1 });
  const away = Animated.multiply(Animated.subtract(1, sweep), width);
  const fall = { 40: -24, 70: -22.3, 100: -17.3, 130: -8.8, 160: 3, 190: 1.2, 220: 0.4, 260: 0 };
  return {
    row: { transform: [{ scale: keyed(clock, { 0: 1, 50: 0.985, 100: 1 }) }] },
    flash: { opacity: keyed(clock, { 0: 0, 20: 1, 160: 1, 200: 0 }) },
    fill: { transform: [{ translateX: away }] },
    /** Stands still while the fill uncovers it. */
    inFill: { transform: [{ translateX: Animated.multiply(away, -1) }] },
    ripple: {
      opacity: keyed(clock, { 160: 0, 180: 0.55, 400: 0 }),
      transform: [{ scale: keyed(clock, { 160: 0.4, 220: 1, 300: 1.4, 400: 1.6 }) }],
    },
    pin: {
      opacity: keyed(clock, { 40: 0, 70: 1 }),
      transform: [
        { translateY: keyed(clock, fall) },
        { scaleX: keyed(clock, { 40: 0.7, 140: 0.95, 190: 1.14, 240: 1 }) },
        { scaleY: keyed(clock, { 40: 0.7, 140: 0.95, 190: 0.86, 240: 1 }) },
      ],
    },
  };
}

/** The same without motion: everything only fades in. */
export const plantFade = (clock: Animated.Value) => ({
  row: {},
  fill: { opacity: keyed(clock, { 0: 0, 160: 1 }) },
  inFill: {},
  pin: { opacity: keyed(clock, { 0: 0, 120: 1 }) },
});

/** How much of the check shows. */
export const checkShown = (clock: Animated.Value, still: boolean) =>
  keyed(clock, still ? { 240: 0, 480: 1 } : { 300: 0, 440: 1 });
