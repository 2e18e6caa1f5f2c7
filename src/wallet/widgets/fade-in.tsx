/*
 * Passes its children to Entrance, with a distance of 8 and the enter duration when they rise, or
 * in place and with the exit duration otherwise.
 */
import type { ReactNode } from 'react';
import { duration } from '@/kit/motion/timing';
import { Entrance } from '@/ui/motion/entrance';

interface FadeInProps {
  children: ReactNode;
  /** Comes from a little below its place. */
  rise?: boolean;
  testID?: string;
}

export const FadeIn = ({ children, rise = false, testID }: FadeInProps) => (
  <Entrance testID={testID} distance={rise ? 8 : 0} time={rise ? duration.enter : duration.exit}>
    {children}
  </Entrance>
);
