/*
 * Turns its child from 0 to 180 degrees once after mounting, if both play and motion are on.
 * Otherwise the child stands at 180 degrees from the start, so the resting position is the same
 * either way.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** Turns its child half a turn, once. */
export function FlipOnce({ play, children }: { play: boolean; children: ReactNode }) {
  const motion = useMotion();
  // Fixed at mount: a later change of play or motion neither starts the turn nor repeats it.
  const [isPlayed] = useState(play && motion);
  const turn = useAnimatedValue(isPlayed ? 0 : 1);
  useEffect(() => {
    if (!isPlayed) return;
    const flip = Animated.timing(turn, {
      toValue: 1,
      duration: 300,
      delay: 200,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: native,
    });
    flip.start();
    // Ends the turn, or its delay, if the component goes away first.
    return () => flip.stop();
  }, [isPlayed, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
