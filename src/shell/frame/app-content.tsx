/*
 * Calls useHost at the top of the tree, shares preferences, motion and the blur target through
 * UiContext, and hands the whole host on to RootView.
 */
import { useHost } from '@/shell/host/use-host';
import { KitBridge } from '@/ui/theme/kit-bridge';
import { UiContext } from '@/ui/theme/ui-context';
import { RootView } from './root-view';

/** The whole application, for the life of the process. */
export function AppContent() {
  const host = useHost();
  const { prefs, motion, refs, insets } = host;
  return (
    <UiContext value={{ prefs, motion, blurTarget: refs.content }}>
      <KitBridge topInset={insets.top}>
        <RootView host={host} />
      </KitBridge>
    </UiContext>
  );
}
