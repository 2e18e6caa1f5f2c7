/*
 * Rotates content by half a turn, animated only once `open` has changed. Until then a fixed view,
 * or none, does.
 */
import type { ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { useFollower } from './use-follower';

/** Turns its content upside down while `open`. */
export function Turn({ open, children }: { open: boolean; children: ReactNode }) {
  const turn = useFollower(open ? 1 : 0, { duration: 200 });
  // The first change swaps the wrapper, so the children mount anew and lose their own state.
  if (!turn) return open ? <View style={{ transform: [{ rotate: '180deg' }] }}>{children}</View> : children;
  return (
    <Animated.View style={{ transform: [{ rotate: between(turn, '0deg', '180deg') }] }}>
      {children}
    </Animated.View>
  );
}
