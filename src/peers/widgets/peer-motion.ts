/*
 * Holds the timings and easing that the peer widgets share, and a hook that allows motion only
 * while the app is active.
 */
import { useEffect, useState } from 'react';
import { Easing } from 'react-native';
import { foreground } from '@/platform/foreground';
import { useMotion } from '@/ui/theme/use-motion';

/** Milliseconds. */
export const peerMotion = {
  leave: 100,
  enter: 220,
  amount: 240,
  recipient: 180,
  quantity: 190,
  send: 520,
  receipt: 580,
} as const;

export const landing = Easing.out(Easing.cubic);

/** Nothing moves behind the captain's back: what was under way stands at its end. */
export function useForegroundMotion(): { motion: boolean; foreground: boolean } {
  const motion = useMotion();
  // Read once on mount, so the first render already knows the state.
  const [isActive, setActive] = useState(() => foreground.state() === 'active');
  // What `onChange` returns becomes the effect's cleanup.
  useEffect(() => foreground.onChange((state) => setActive(state === 'active')), []);
  return { motion: motion && isActive, foreground: isActive };
}
