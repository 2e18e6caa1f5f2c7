import type { ReactNode } from 'react';
import { createStore } from 'zustand/vanilla';

interface PortalLayers {
  /** Whether something at the root draws the layers. */
  hasOutlet: boolean;
  /** In the order in which they opened. */
  layers: Readonly<Record<string, ReactNode>>;
}

export const portalLayers = createStore<PortalLayers>(() => ({ hasOutlet: false, layers: {} }));

export const showLayer = (id: string, layer: ReactNode) =>
  portalLayers.setState(({ layers }) => ({ layers: { ...layers, [id]: layer } }));

export const hideLayer = (id: string) =>
  portalLayers.setState(({ layers: { [id]: _, ...layers } }) => ({ layers }));
