/*
 * Draws a pill with the received amount and moves it from one point to another over the screen.
 * One progress value running from 0 to 1 drives position, size and opacity together. The flight
 * starts on mount, stops on unmount, and tells onEnd whether it got to its end.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { GainPill } from '@/wallet/custody-button/gain-pill';

/** From the lower left corner of the screen. */
interface Point {
  x: number;
  /**
   * Offsets grow downwards, so a point above the lower edge has a negative y.
   */
  y: number;
}

export interface Flight {
  text: string;
  from: Point;
  to: Point;
}

interface GainFlightProps extends Flight {
  /** It has reached its end, or was cut short. */
  onEnd: (landed: boolean) => void;
}

/** A received amount on its way from its card to the custody button. */
export function GainFlight({ text, from, to, onEnd }: GainFlightProps) {
  const progress = useAnimatedValue(0);
  // Calls the newest onEnd without making it a dependency: a handler made anew on each render
  // would otherwise restart the flight.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const fly = glide(progress, 1, duration.enter + duration.screen, ease.inOut);
    fly.start(({ finished }) => end(finished));
    return () => fly.stop();
  }, [progress]);

  // Three stops: with from.y -300 and to.y -100, the pill rises to -322 at progress 0.4, then goes
  // to -100.
  const through = (start: number, turn: number, stop: number, at = 0.4) =>
    progress.interpolate({ inputRange: [0, at, 1], outputRange: [start, turn, stop] });
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{
        position: 'absolute',
        left: 0,
        bottom: 0,
        pointerEvents: 'none',
        opacity: through(0, 1, 1, 0.12),
        transform: [
          { translateX: between(progress, from.x, to.x) },
          { translateY: through(from.y, from.y - 22, to.y) },
          { scale: through(1, 1.06, 1) },
        ],
      }}
    >
      <GainPill testID="gain-flight" text={text} />
    </Animated.View>
  );
}
