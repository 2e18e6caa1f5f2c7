/*
 * Requests the captains for an order and returns the list or an error message; before the first
 * answer it returns neither.
 */
import { useEffect, useState } from 'react';
import { api } from '@/core/backend/client';
import type { HandoffCandidate } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';

interface Loaded {
  candidates?: HandoffCandidate[];
  error?: string;
}

/** The captains whom the order can be offered to, in the server's order. */
export function useCandidates(order: Id, readonly: boolean): Loaded {
  const [loaded, setLoaded] = useState<Loaded>({});
  useEffect(() => {
    if (readonly) return;
    // Cleared by the cleanup, so an answer that arrives after the order has changed or the
    // component has gone is dropped and cannot replace a newer one.
    let isAwaited = true;
    const keep = (result: Loaded) => isAwaited && setLoaded(result);
    api.handoffCandidates(order).then(
      (candidates) => keep({ candidates }),
      (failure: Error) => keep({ error: failure.message }),
    );
    return () => {
      isAwaited = false;
    };
  }, [order, readonly]);
  return loaded;
}
