import { type ReactNode, useEffect, useState } from 'react';
import { Entrance } from '@/ui/motion/entrance';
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

  // A long list draws its first items in several goes, and all of them belong to the entrance.
  useEffect(() => {
    if (plays) setTimeout(() => played.add(group), ENTRANCE);
  }, [plays, group]);

  if (!plays) return children;
  return (
    <Entrance delay={delays[index]} time={ENTRANCE}>
      {children}
    </Entrance>
  );
}
