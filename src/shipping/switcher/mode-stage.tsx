import type { ReactNode } from 'react';
import type { Preferences } from '@/domain/preferences';
import { DirectionalSwap } from './directional-swap';

interface ModeStageProps {
  mode: Preferences['ordersMode'];
  children: ReactNode;
}

/** Slides the orders sideways when the captain changes between delivery and shipping. */
export const ModeStage = ({ mode, children }: ModeStageProps) => (
  <DirectionalSwap flex index={mode === 'delivery' ? 0 : 1} distance={36}>
    {children}
  </DirectionalSwap>
);
