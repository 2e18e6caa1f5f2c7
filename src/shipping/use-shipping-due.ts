import type { ShippingDueState } from '@/contract/shipping-due';
import { type Answer, useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { type DueMap, dueMapOf } from '@/domain/shipping/board';

const nothingDue: DueMap = {};

function stateOf({ answer, error, isAsking }: Answer<DueMap>): ShippingDueState['state'] {
  if (error !== '') return 'error';
  if (answer) return 'ready';
  return isAsking ? 'loading' : 'idle';
}

/**
 * The overdue pickups and returns, loaded while enabled and again whenever the key changes. What is known stays while
 * it loads, and after a failure. `onLoad` hears of every load that begins.
 */
export function useShippingDue(enabled: boolean, reloadKey: string, onLoad?: () => void): ShippingDueState {
  const due = useAnswer(enabled ? reloadKey : null, async () => {
    onLoad?.();
    return dueMapOf(await api.captainShippingDue());
  });
  return {
    map: due.answer ?? nothingDue,
    state: stateOf(due),
    error: due.error,
    refresh: () => void due.again(),
  };
}
