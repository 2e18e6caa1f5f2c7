import { useRef } from 'react';
import type { PagePoint } from '@/kit/drafts/use-departure';
import { useNewest } from '@/kit/drafts/use-newest';
import type { useReveal } from '@/settings/preferences/theme/use-reveal';
import type { PendingRegistry } from '@/ui/registry/use-pending-registry';
import { palettes } from '@/ui/theme/palettes';
import { useMotion } from '@/ui/theme/use-motion';
import type { PrefDraft } from './use-pref-draft';

interface Parts {
  own: PrefDraft;
  editors: PendingRegistry;
  /** The theme in use. */
  theme: keyof typeof palettes;
  cover: ReturnType<typeof useReveal>['cover'];
}

/**
 * Saves everything that is pending: the preferences, then each editor in turn. Nothing is saved while an editor has a
 * problem. `from` is where the captain pressed: a new theme spreads from there.
 */
export function useApply(parts: Parts): (from: PagePoint) => Promise<void> {
  const newest = useNewest({ ...parts, motion: useMotion() });
  const last = useRef(Promise.resolve());

  const saveOwn = async (from: PagePoint) => {
    const { own, theme, motion, cover } = newest.current;
    const { draft } = own;
    if (motion && draft.theme !== theme) await cover({ ...from, color: palettes[draft.theme].bg });
    await own.store(draft);
  };

  const apply = async (from: PagePoint) => {
    const { own, editors } = newest.current;
    if (!editors.problem && own.changes.length > 0) await saveOwn(from);
    await newest.current.editors.applyAll();
  };

  return (from) => {
    // A second one, from another place of the screen, finds what the first has left.
    const run = last.current.then(() => apply(from));
    last.current = run.catch(() => undefined);
    return run;
  };
}
