/*
 * Draws the layers of `portalLayers` as views that fill their parent, stacked in the order of the
 * record, so the last lies on top. While it is mounted `hasOutlet` is true, which makes each
 * `Portal` hand its layer over instead of drawing it in place.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { touchThrough } from '@/kit/theme/touch-through';
import { behindCard } from './behind-card';
import { portalLayers } from './portal-layers';

/** Where every `Portal` is drawn. Stands once, over the screens and sheets and under whatever locks them. */
export function PortalOutlet({ isHidden = false }: { isHidden?: boolean }) {
  const layers = useStore(portalLayers, (state) => state.layers);

  useLayoutEffect(() => {
    portalLayers.setState({ hasOutlet: true });
    return () => portalLayers.setState({ hasOutlet: false });
  }, []);

  return Object.entries(layers).map(([id, layer], index, { length }) => (
    <View
      key={id}
      collapsable={false}
      aria-hidden={isHidden || index < length - 1}
      style={[StyleSheet.absoluteFill, touchThrough, isHidden && behindCard]}
    >
      {layer}
    </View>
  ));
}
