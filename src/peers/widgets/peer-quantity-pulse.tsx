/*
 * Wraps its children in a view that scales up and back when `value` differs from the one before;
 * the first value doesn't pulse.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { landing, peerMotion, useForegroundMotion } from './peer-motion';

interface PeerQuantityPulseProps {
  value: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Milliseconds of the way up. The way down takes the rest of `peerMotion.quantity`, 190 − 70 =
 * 120, so it must stay below that total.
 */
const UP = 70;

/** Swells for a moment when its quantity changes. */
export function PeerQuantityPulse({ value, style, children }: PeerQuantityPulseProps) {
  const { motion } = useForegroundMotion();
  const scale = useAnimatedValue(1);
  const last = useRef(value);

  useEffect(() => {
    const isNew = last.current !== value;
    last.current = value;
    // Quick changes each cut the last pulse short, so the next one starts from full size.
    scale.setValue(1);
    if (!isNew || !motion) return;
    const pulse = Animated.sequence([
      glide(scale, 1.08, UP, Easing.out(Easing.quad)),
      glide(scale, 1, peerMotion.quantity - UP, landing),
    ]);
    pulse.start();
    return () => pulse.stop();
  }, [value, motion, scale]);

  return <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>;
}
