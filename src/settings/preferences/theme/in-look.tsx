import { type ReactNode, useContext } from 'react';
import type { Preferences } from '@/domain/preferences';
import { UiContext } from '@/ui/theme/ui-context';

/** Draws its children as the application would look with these preferences. */
export function InLook({ look, children }: { look: Partial<Preferences>; children: ReactNode }) {
  const ui = useContext(UiContext);
  return <UiContext value={{ ...ui, prefs: { ...ui.prefs, ...look } }}>{children}</UiContext>;
}
