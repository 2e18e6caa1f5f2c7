/*
 * Announces a fall of the custody and animates it: the label fades in, rises and fades out while
 * the button swells and springs back. An effect keyed on the record starts the play, and the
 * returned style follows the progress value.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated, Easing } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { native } from '@/kit/motion/timing';
import { announce } from '@/platform/announcements';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import type { CustodyDrop } from './custody-move';

/** A fall rises from the button and fades; when nothing may move it stands there until the next one. */
export function useDrop(drop: CustodyDrop | null, amount: string, button: Animated.Value) {
  const motion = useMotion();
  const progress = useAnimatedValue(0);

  // An effect event reads the latest text and motion setting without starting the animation again
  // when they change.
  const play = useEffectEvent(() => {
    announce(`نقصت عهدتك ${amount}`);
    if (!motion) return;
    progress.setValue(0);
    const fall = Animated.parallel([
      glide(progress, 1, 1500, Easing.out(Easing.quad)),
      Animated.sequence([
        glide(button, 1.12, 140, Easing.inOut(Easing.ease)),
        Animated.spring(button, { toValue: 1, speed: 16, bounciness: 10, useNativeDriver: native }),
      ]),
    ]);
    fall.start();
    return () => {
      fall.stop();
      // Without this, a stopped animation would leave the button at whatever size it had reached.
      button.setValue(1);
    };
  });
  useEffect(() => (drop ? play() : undefined), [drop]);

  if (!motion) return {};
  return {
    opacity: progress.interpolate({ inputRange: [0, 0.15, 0.8, 1], outputRange: [0, 1, 1, 0] }),
    transform: [{ translateY: between(progress, 6, -46) }],
  };
}
