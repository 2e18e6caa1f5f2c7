/*
 * Answers a flip of `warned` with a tint, a dip of the blink and, on going over, a shake and a
 * haptic. The flip is noticed while rendering, which raises `isBlinking` unless `calm`; an effect
 * then runs the motions, and a timer swaps `look` when the blink reaches its low point.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { meterCrossing } from './meter-model';

/** The colours change where the blink is darkest. */
const DARKEST = 100;

interface Warning {
  /** The request has gone over what is available. */
  warned: boolean;
  calm: boolean;
  onHaptic?: (kind: 'warning') => void;
}

/** What a card does when its request goes over, and when it comes back. */
export function useWarning({ warned, calm, onHaptic }: Warning) {
  const [tint] = useState(() => new Animated.Value(warned ? 1 : 0));
  const [blink] = useState(() => new Animated.Value(1));
  const [shake] = useState(() => new Animated.Value(0));
  const [look, setLook] = useState(warned);
  const [seen, setSeen] = useState(warned);
  const [isBlinking, setBlinking] = useState(false);
  // Set while rendering, so React draws again with `isBlinking` raised before anything is shown;
  // `seen` ends the loop.
  if (seen !== warned) {
    setSeen(warned);
    setBlinking(!calm);
  }
  if (calm && look !== warned) setLook(warned);

  const before = useRef(warned);
  const cross = useEffectEvent(() => {
    const crossing = meterCrossing(before.current, warned);
    before.current = warned;
    if (!crossing) return undefined;
    if (crossing === 'over') onHaptic?.('warning');
    shake.setValue(0);
    if (calm) {
      tint.setValue(warned ? 1 : 0);
      blink.setValue(1);
      return undefined;
    }
    // Coming back has no steps, so `shake` stays at the 0 set above.
    const steps = crossing === 'over' ? [-6, 5, -3, 0] : [];
    const animation = Animated.parallel([
      glide(tint, warned ? 1 : 0, duration.enter, ease.inOut),
      Animated.sequence([glide(blink, 0.2, DARKEST, ease.inOut), glide(blink, 1, duration.feedback)]),
      Animated.sequence(steps.map((x) => glide(shake, x, 60, ease.inOut))),
    ]);
    // A motion stopped by the cleanup ends unfinished and must not clear the flag of the blink
    // that replaces it.
    animation.start(({ finished }) => {
      if (finished) setBlinking(false);
    });
    const change = setTimeout(() => setLook(warned), DARKEST);
    return () => {
      clearTimeout(change);
      animation.stop();
    };
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a crossing is answered
  useEffect(() => cross(), [warned]);

  return { tint, blink, shake, look, isBlinking };
}
