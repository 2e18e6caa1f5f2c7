import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useStore } from 'zustand';
import { portalLayers } from './portal-layers';

/** Whether a sheet or a menu lies over the screens. */
export const useCovered = (): boolean =>
  useStore(portalLayers, ({ layers }) => Object.keys(layers).length > 0);

/** What the portal's layers cover: a screen reader leaves it out while there is one. */
export function Covered({ children }: { children: ReactNode }) {
  return (
    <View aria-hidden={useCovered()} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
