import { Activity, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchThrough } from '@/kit/theme/touch-through';
import { portalLayers } from './portal-layers';

/**
 * Where every `Portal` is drawn. Stands once, over the screens and sheets and under whatever locks them. While the
 * screens are hidden, so are their layers: the screens take them back then, but they stay as they were.
 */
export function PortalOutlet({ isHidden = false }: { isHidden?: boolean }) {
  const [layers, setLayers] = useState(() => portalLayers.getState().layers);
  const follow = useEffectEvent(() => {
    if (!isHidden) setLayers(portalLayers.getState().layers);
  });

  useLayoutEffect(() => {
    if (isHidden) return;
    const leave = portalLayers.subscribe(() => follow());
    // Tells the layers as the screens have just drawn them, too.
    portalLayers.setState({ hasOutlet: true });
    return leave;
  }, [isHidden]);
  useLayoutEffect(() => () => portalLayers.setState({ hasOutlet: false }), []);

  return (
    <Activity mode={isHidden ? 'hidden' : 'visible'}>
      {Object.entries(layers).map(([id, layer], index, { length }) => (
        <View key={id} aria-hidden={index < length - 1} style={[StyleSheet.absoluteFill, touchThrough]}>
          {layer}
        </View>
      ))}
    </Activity>
  );
}
