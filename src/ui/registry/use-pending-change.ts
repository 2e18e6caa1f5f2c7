/*
 * Turns an editor's change into an entry of the nearest registry. Only a change of count, problem,
 * section or of having a `reveal` announces it anew; the callbacks go through a ref, so new
 * closures on each render cost no update.
 */
import { useContext, useEffect, useRef } from 'react';
import { PendingContext } from './pending-provider';
import type { PendingChange } from './pending-registry';

/** Announces what an editor has unsaved; false where no screen saves it, so that it shows its own buttons. */
export function usePendingChange(key: string, change: PendingChange): boolean {
  const registry = useContext(PendingContext);
  const latest = useRef(change);
  useEffect(() => {
    latest.current = change;
  });

  const { count, section } = change;
  const problem = change.problem ?? null;
  const canReveal = change.reveal !== undefined;
  useEffect(() => {
    if (count <= 0) {
      registry?.set(key);
      return;
    }
    registry?.set(
      key,
      { count, problem, section },
      {
        apply: () => latest.current.apply(),
        discard: () => latest.current.discard(),
        reveal: canReveal ? () => latest.current.reveal?.() : undefined,
      },
    );
  }, [registry, key, count, problem, section, canReveal]);
  // Apart from the effect above: a cleanup there would remove and add the key at each change, and
  // the editor would lose its place in the saving order.
  useEffect(() => () => registry?.set(key), [registry, key]);

  return registry !== null;
}
