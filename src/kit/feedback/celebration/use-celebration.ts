/*
 * Turns `visible` and `pulse` into four animated values that the dialog draws from. One effect
 * runs the entrance or the exit, another plays the ring. The values outlive every change of
 * `visible`, so an exit starts from wherever the entrance had got to.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { native } from '@/kit/motion/timing';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { announce } from '@/platform/announcements';
import { celebrationTiming as timing } from './celebration-timing';

/** The dialog counts as gone after this time, whatever has become of its fade. */
const GONE_AFTER = timing.exit + 120;

interface Visit {
  visible: boolean;
  /** Each change to another number than 0 plays the ring once more. */
  pulse: number;
  label?: string;
  onShown?: () => void;
  onGone: () => void;
}

/** Everything that moves when the dialog comes and goes. */
export function useCelebration({ visible, pulse, label, onShown, onGone }: Visit) {
  const still = useReduceMotion();
  const [scrim] = useState(() => new Animated.Value(0));
  const [enter] = useState(() => new Animated.Value(0));
  const [card] = useState(() => new Animated.Value(0));
  const [ring] = useState(() => new Animated.Value(0));
  const [hasArtEntered, setArtEntered] = useState(false);

  const show = useEffectEvent(() => {
    onShown?.();
    if (label) announce(label);
    if (still) {
      // Under reduced motion the spring's value jumps to its end, so that nothing but opacity
      // changes.
      enter.setValue(1);
      const fade = Animated.parallel([glide(scrim, 1, timing.still), glide(card, 1, timing.still)]);
      fade.start();
      return () => fade.stop();
    }
    const entrance = Animated.parallel([
      glide(scrim, 1, timing.scrim),
      glide(card, 1, timing.cardOpacity),
      Animated.spring(enter, { ...timing.spring, toValue: 1, useNativeDriver: native }),
    ]);
    entrance.start();
    const art = setTimeout(() => setArtEntered(true), timing.artAfter);
    return () => {
      clearTimeout(art);
      entrance.stop();
    };
  });

  // A dialog that is shown again on its way out is not gone.
  const goneUnlessShown = useEffectEvent(() => {
    if (!visible) onGone();
  });
  const leave = useEffectEvent(() => {
    // The end of the fade and the timer both call `report`, and the first one wins. Stopping the
    // fade ends it too, so a dialog shown again gets here as well, where `goneUnlessShown` finds
    // `visible` true and stays silent.
    let isGone = false;
    const report = () => {
      if (isGone) return;
      isGone = true;
      goneUnlessShown();
    };
    const fade = Animated.parallel([glide(scrim, 0, timing.exit), glide(card, 0, timing.exit)]);
    fade.start(report);
    const limit = setTimeout(report, GONE_AFTER);
    return () => {
      clearTimeout(limit);
      fade.stop();
    };
  });
  // Depends on `visible` alone: the effect events read the latest label and callbacks, so a change
  // of those does not restart the motion.
  useEffect(() => (visible ? show() : leave()), [visible]);

  useEffect(() => {
    if (pulse === 0 || still || !visible) return;
    // The ring goes from 0 to 1 in 30% of its time and on to 2 in the rest; the cleanup puts it
    // back to 0 for the next pulse.
    const play = Animated.sequence([glide(ring, 1, 0.3 * timing.ring), glide(ring, 2, 0.7 * timing.ring)]);
    play.start();
    return () => {
      play.stop();
      ring.setValue(0);
    };
  }, [pulse, still, visible, ring]);

  return { scrim, enter, card, ring, still, hasArtEntered: (hasArtEntered || still) && visible };
}
