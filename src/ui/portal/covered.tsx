import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useStore } from 'zustand';
import { portalLayers } from './portal-layers';

/** What the portal's layers cover: a screen reader leaves it out while there is one. */
export function Covered({ children }: { children: ReactNode }) {
  const isCovered = useStore(portalLayers, ({ layers }) => Object.keys(layers).length > 0);
  return (
    <View aria-hidden={isCovered} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
