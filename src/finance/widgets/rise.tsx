import type { ReactNode } from 'react';
import { Entrance } from '@/ui/motion/entrance';
import { settle } from './settle';

/** The sections of a finance screen come in one after another. */
export const Rise = ({ order = 0, children }: { order?: number; children: ReactNode }) => (
  <Entrance delay={order * 50} time={300} easing={settle}>
    {children}
  </Entrance>
);
