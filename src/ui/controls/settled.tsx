import type { ReactNode } from 'react';
import { View } from 'react-native';
import { TapShield } from './tap-shield';

interface SettledProps {
  gap?: number;
  children: ReactNode;
}

/**
 * The buttons of a step, which rest until a double tap on those of the step before is over. Its key is the step: so a
 * finger that was already down has its button taken away.
 */
export const Settled = ({ gap = 10, children }: SettledProps) => (
  <View style={{ gap }}>
    {children}
    <TapShield />
  </View>
);
