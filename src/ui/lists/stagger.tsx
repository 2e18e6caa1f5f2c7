import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

/** Milliseconds before each of the first items appears. */
const delays = [0, 50, 90, 125, 155, 185];

/** How long one item takes. */
const ENTRANCE = 220;

/** The lists that have made their entrance since the application started. */
const played = new Set<string>();

interface Props {
  /** The item's place in its list, from 0. */
  index: number;
  /** The list's name: its first items come in one after another once in a run of the application. */
  group: string;
  children: ReactNode;
}

export function Stagger({ index, group, children }: Props) {
  const motion = useMotion();
  const [plays] = useState(() => motion && index < delays.length && !played.has(group));
  if (!plays) return children;
  return (
    <Entrance delay={delays[index] ?? 0} group={group}>
      {children}
    </Entrance>
  );
}

interface EntranceProps {
  delay: number;
  group: string;
  children: ReactNode;
}

function Entrance({ delay, group, children }: EntranceProps) {
  const shown = useAnimatedValue(0);

  // A long list draws its first items in several goes, and all of them belong to the entrance.
  useEffect(() => {
    setTimeout(() => played.add(group), ENTRANCE);
  }, [group]);

  useEffect(() => {
    const entrance = Animated.sequence([Animated.delay(delay), glide(shown, 1, ENTRANCE)]);
    entrance.start();
    return () => entrance.stop();
  }, [shown, delay]);

  return (
    <Animated.View style={{ opacity: shown, transform: [{ translateY: between(shown, 10, 0) }] }}>
      {children}
    </Animated.View>
  );
}
