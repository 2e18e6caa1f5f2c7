/*
 * Plays a card's entrance from two animated values and reports when it is over. `useArrival` owns
 * the values and runs them: `rise` goes from 0 to 1, and `ring` goes from 0 over 1 to 2. `Arrival`
 * only maps them to opacity, offset and scale, so a frame of the animation needs no new state.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

/** Milliseconds. */
export const arrivalTiming = { rise: 380, ringDelay: 160, ringIn: 180, ringOut: 760 };

interface Props {
  play: boolean;
  children: ReactNode;
  /** The arrival has played to its end. */
  onDone?: () => void;
  /** Of the card's corners. */
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/** A card that rises into its place with a flash of gold around it. */
export function Arrival({ play, children, onDone, radius, style }: Props) {
  const theme = useUITheme();
  const { rise, ring } = useArrival(play, onDone);
  const flash = { ...StyleSheet.absoluteFill, borderRadius: radius ?? theme.radius.lg };
  // Peaks when `ring` is 1 and is zero at both ends, so the flash is unseen before it starts and
  // after it ends.
  const lit = (opacity: number) => ring.interpolate({ inputRange: [0, 1, 2], outputRange: [0, opacity, 0] });
  return (
    <Animated.View
      style={[
        style,
        {
          opacity: rise,
          transform: [{ translateY: between(rise, 14, 0) }, { scale: between(rise, 0.96, 1) }],
        },
      ]}
    >
      {children}
      <Animated.View
        aria-hidden
        style={[flash, { backgroundColor: theme.goldSoft, pointerEvents: 'none', opacity: lit(0.35) }]}
      />
      <Animated.View
        aria-hidden
        style={[
          flash,
          {
            borderWidth: 3,
            borderColor: theme.gold,
            pointerEvents: 'none',
            opacity: lit(1),
            transform: [
              { scale: ring.interpolate({ inputRange: [0, 1, 2], outputRange: [1, 1.015, 1.035] }) },
            ],
          },
        ]}
      />
    </Animated.View>
  );
}

function useArrival(play: boolean, onDone?: () => void) {
  const still = useReduceMotion();
  // Starting at 0 keeps the card from being drawn in place before the effect begins the rise.
  const [rise] = useState(() => new Animated.Value(play && !still ? 0 : 1));
  const [ring] = useState(() => new Animated.Value(0));
  // Calls the latest `onDone` without making it a dependency, so a new callback doesn't restart
  // the animation.
  const report = useEffectEvent(() => onDone?.());

  useEffect(() => {
    if (!play) return;
    if (still) {
      report();
      return;
    }
    rise.setValue(0);
    const arrival = Animated.parallel([
      glide(rise, 1, arrivalTiming.rise),
      Animated.sequence([
        Animated.delay(arrivalTiming.ringDelay),
        glide(ring, 1, arrivalTiming.ringIn),
        glide(ring, 2, arrivalTiming.ringOut),
      ]),
    ]);
    // Stopping the animation also calls this, with `finished` false, and that must not count as an
    // arrival.
    arrival.start(({ finished }) => {
      if (finished) report();
    });
    // If `play` turns false midway, the card is left fully visible and in place, without its
    // flash.
    return () => {
      arrival.stop();
      rise.setValue(1);
      ring.setValue(0);
    };
  }, [play, still, rise, ring]);

  return { rise, ring };
}
