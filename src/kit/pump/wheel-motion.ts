import { Animated } from 'react-native';
import { ease, native } from '@/kit/motion/timing';
import { drumRoll, flightPosition, type RollDirection, rollTiming, type WheelFlight } from './drum-roll';

/** A drum that stands at a figure; `position` counts in figures along its strip. */
export function createWheel(figure: number) {
  const position = new Animated.Value(figure);
  let flight: WheelFlight | undefined;
  let planned = figure;

  const stand = (at: number) => {
    position.setValue(at);
    flight = undefined;
    planned = at;
  };

  return {
    position,
    stand,
    stop: () => position.stopAnimation(),
    /** Rolls to a digit from where the drum is drawn at this moment. */
    roll: (digit: number, direction: RollDirection, place: number) => {
      const t0 = Date.now();
      const isRolling = flight !== undefined && t0 - flight.t0 < flight.delay + flight.duration;
      const drawnAt = isRolling ? flightPosition(flight, t0, ease.out) : undefined;
      const { start, end, steps } = drumRoll(drawnAt ?? planned, digit, direction || 1);
      // A roll that is still waiting must not carry the drum away from a digit that came back.
      if (steps === 0) return stand(start);

      const { delay, duration } = rollTiming(steps, place);
      flight = { start, end, t0, delay: isRolling ? 0 : delay, duration };
      planned = end;
      position.setValue(start);
      Animated.timing(position, {
        toValue: end,
        delay: flight.delay,
        duration,
        easing: ease.out,
        useNativeDriver: native,
      }).start(({ finished }) => {
        if (finished) flight = undefined;
      });
    },
  };
}
