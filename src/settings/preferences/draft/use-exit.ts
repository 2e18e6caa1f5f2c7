import { useEffectEvent, useLayoutEffect, useState } from 'react';
import type { LeaveGuard } from '@/contract/host-notes';
import type { PagePoint } from '@/kit/drafts/use-departure';

interface Exit {
  go: () => void;
  /** The captain chose to apply the changes and leave; until that has ended, their count means nothing. */
  isApplying: boolean;
}

interface Parts {
  /** Changes not yet approved. */
  count: number;
  /** Ends once the captain may go. */
  apply: (from: PagePoint) => Promise<void>;
  discardEditors: () => void;
  onAsked: () => void;
  onGuard: (guard: LeaveGuard | null) => void;
}

/** The way out of the screen, which asks first while there are changes. */
export function useExit({ count, apply, discardEditors, onAsked, onGuard }: Parts) {
  const [exit, setExit] = useState<Exit | null>(null);
  // Else the question would come back unasked with the next change.
  if (exit && !exit.isApplying && count === 0) setExit(null);

  const ask = (go: () => void) => {
    onAsked();
    setExit((asked) => ({ go, isApplying: asked?.isApplying ?? false }));
  };

  const hold = useEffectEvent((go: () => void) => {
    ask(go);
    return true;
  });
  const tell = useEffectEvent(onGuard);
  const hasChanges = count > 0;
  useLayoutEffect(() => {
    if (!hasChanges) return;
    tell((go) => hold(go));
    return () => tell(null);
  }, [hasChanges]);

  return {
    /** Leaves at once when there is nothing to ask about. */
    leave: (go: () => void) => (hasChanges ? ask(go) : go()),
    stay: () => setExit(null),
    footer: {
      leaving: exit !== null,
      apply: async (from: PagePoint) => {
        const mark = (isApplying: boolean) => setExit((asked) => asked && { ...asked, isApplying });
        mark(true);
        try {
          await apply(from);
        } catch (failure) {
          mark(false);
          throw failure;
        }
      },
      onStay: () => setExit(null),
      onLeft: (isApplied: boolean) => {
        // The captain may have gone on editing, and asked again, while the changes were applied.
        if (!exit || (isApplied && !exit.isApplying)) return;
        if (!isApplied) discardEditors();
        setExit(null);
        exit.go();
      },
    },
  };
}
