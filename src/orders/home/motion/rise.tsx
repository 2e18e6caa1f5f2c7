import type { ReactNode } from 'react';
import { Easing } from 'react-native';
import { Entrance } from '@/ui/motion/entrance';

interface RiseProps {
  /** Its place among the sections, which come in one after another. */
  index: number;
  play: boolean;
  children: ReactNode;
}

const slowing = Easing.out(Easing.cubic);

export const Rise = ({ index, play, children }: RiseProps) => (
  <Entrance delay={index * 55} easing={slowing} instant={!play}>
    {children}
  </Entrance>
);
