import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useStore } from 'zustand';
import { portalLayers } from './portal-layers';

/** Whether a sheet or a menu lies over the screens. */
export const useCovered = (): boolean =>
  useStore(portalLayers, ({ layers }) => Object.keys(layers).length > 0);

interface CoveredProps {
  /** Behind a card they cover nothing. */
  areLayersHidden?: boolean;
  children: ReactNode;
}

/** What the portal's layers cover: a screen reader leaves it out while there is one. */
export function Covered({ areLayersHidden = false, children }: CoveredProps) {
  return (
    // Collapsed, it would become a view of its own only while hidden, and the phone would move everything into it.
    <View collapsable={false} aria-hidden={useCovered() && !areLayersHidden} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
