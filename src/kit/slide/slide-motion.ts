import { Animated } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration, ease, native } from '@/kit/motion/timing';

export type SlideValues = ReturnType<typeof createSlideMotion>['values'];

const takingOff = { delay: 80, duration: duration.enter, easing: ease.out, useNativeDriver: native };

/** Everything that moves on the track. `still` says whether it may only jump. */
export function createSlideMotion(inDock: boolean, still: () => boolean) {
  const values = {
    /** The thumb's way from its rest, to the left; just off it until the track has been measured. */
    offset: new Animated.Value(inDock ? -1 : 0),
    thumbScale: new Animated.Value(1),
    halo: new Animated.Value(0),
    /** How brightly the ring around the goal is lit. */
    dock: new Animated.Value(inDock ? 1 : 0),
    /** The chevrons that show the way. */
    train: new Animated.Value(0),
    /** The paper plane's take-off. */
    flight: new Animated.Value(0),
    /** The light that sweeps the track while the request runs. */
    sheen: new Animated.Value(0),
  };
  const { offset, thumbScale, halo, dock, train, flight, sheen } = values;
  const spring = (stiffness: number, damping: number) => ({
    ...{ toValue: 0, stiffness, damping, mass: 1, useNativeDriver: native },
  });

  const move = (value: Animated.Value, to: number, ms: number) => {
    if (still()) value.setValue(to);
    else glide(value, to, ms).start();
  };
  const slideTo = (to: number, ms: number) => move(offset, to, ms);

  return {
    values,
    slideTo,
    /** Hands the thumb to the native side, where the first drag then finds it. */
    begin: () => glide(offset, inDock ? -1 : 0, 0).start(),
    /** `velocity` is the finger's own, in points a millisecond. */
    springHome: (velocity = 0, then?: () => void) => {
      const way = still()
        ? glide(offset, 0, duration.press)
        : Animated.spring(offset, { ...spring(280, 27), velocity: 1000 * velocity, overshootClamping: true });
      way.start(({ finished }) => {
        if (finished) then?.();
      });
    },
    shake: () => {
      if (!still()) Animated.sequence([-8, -1, -5, 0].map((to) => glide(offset, to, 55, ease.inOut))).start();
    },
    /** Shows the way once. */
    beckon: () => {
      train.setValue(0);
      glide(train, 1, 760, ease.inOut).start();
      Animated.sequence([glide(offset, -14, 240), Animated.spring(offset, spring(220, 16))]).start();
    },
    hold: () => {
      train.setValue(1);
      if (!still()) glide(thumbScale, 1.08, duration.press).start();
      move(halo, 1, duration.feedback);
    },
    settleThumb: () => {
      move(thumbScale, 1, duration.feedback);
      move(halo, 0, duration.feedback);
    },
    pop: () => {
      if (!still())
        Animated.sequence([glide(thumbScale, 1.16, 90), glide(thumbScale, 1.08, 140, ease.inOut)]).start();
    },
    lightDock: (on: boolean) => move(dock, on ? 1 : 0, on ? duration.feedback : duration.press),
    takeOff: (travel: number) => {
      slideTo(-travel, 140);
      flight.setValue(still() ? 1 : 0);
      // The wait is part of the flight, so that landing ends both.
      if (!still()) Animated.timing(flight, { ...takingOff, toValue: 1 }).start();
    },
    land: () => flight.setValue(0),
    shine: () => {
      sheen.setValue(0);
      if (!still()) Animated.loop(glide(sheen, 1, 1300, (progress) => progress)).start();
    },
    dim: () => sheen.stopAnimation(),
  };
}
