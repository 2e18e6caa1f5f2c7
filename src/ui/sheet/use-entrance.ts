import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** From 0, closed, to 1, open; `leave` runs it back and then calls, unless the sheet was removed meanwhile. */
export function useEntrance() {
  const motion = useMotion();
  const entrance = useAnimatedValue(motion ? 0 : 1);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a sheet opens once, when it is first drawn
  useEffect(() => {
    if (!motion) return;
    Animated.spring(entrance, {
      toValue: 1,
      damping: 25,
      stiffness: 210,
      mass: 0.8,
      useNativeDriver: native,
    }).start();
  }, [entrance]);

  const [isLeaving, setLeaving] = useState(false);
  const isPresent = useRef(false);
  useLayoutEffect(() => {
    isPresent.current = true;
    return () => {
      isPresent.current = false;
    };
  }, []);

  const leave = (then: () => void) => {
    setLeaving(true);
    Animated.timing(entrance, {
      toValue: 0,
      duration: motion ? 160 : 0,
      easing: Easing.bezier(0.23, 1, 0.32, 1),
      useNativeDriver: native,
    }).start(() => {
      if (!isPresent.current) return;
      setLeaving(false);
      then();
    });
  };

  return { entrance, isLeaving, leave };
}
