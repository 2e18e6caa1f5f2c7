import { type ReactNode, useContext, useId, useLayoutEffect } from 'react';
import { useStore } from 'zustand';
import { UIContext as KitContext } from '@/kit/theme/ui-context';
import { UiContext } from '@/ui/theme/ui-context';
import { hideLayer, portalLayers, showLayer } from './portal-layers';

/**
 * Draws its children over the whole window, from inside a row or a scroll view too, in the theme, text size and
 * motion of the place where it stands. Without an outlet at the root it draws them in place.
 */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  const ui = useContext(UiContext);
  const kit = useContext(KitContext);
  const hasOutlet = useStore(portalLayers, (state) => state.hasOutlet);
  const layer = (
    <UiContext value={ui}>
      <KitContext value={kit}>{children}</KitContext>
    </UiContext>
  );

  useLayoutEffect(() => {
    if (hasOutlet) showLayer(id, layer);
  }, [hasOutlet, id, layer]);
  useLayoutEffect(() => () => hideLayer(id), [id]);

  return hasOutlet ? null : layer;
}
