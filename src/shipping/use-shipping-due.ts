import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ShippingDueState } from '@/contract/shipping-due';
import { api } from '@/core/backend/client';
import { dueMapOf } from '@/domain/shipping/board';

/** The overdue pickups and returns, loaded while enabled and again whenever the key changes. */
export function useShippingDue(enabled: boolean, reloadKey: string): ShippingDueState {
  const [due, setDue] = useState<Omit<ShippingDueState, 'refresh'>>({ map: {}, state: 'idle', error: '' });
  const newestLoad = useRef(0);

  async function refresh() {
    if (!enabled) return;
    newestLoad.current += 1;
    const load = newestLoad.current;
    setDue((before) => (before.state === 'ready' ? before : { ...before, state: 'loading' }));
    try {
      const map = dueMapOf(await api.captainShippingDue());
      if (load === newestLoad.current) setDue({ map, state: 'ready', error: '' });
    } catch (failure) {
      if (load !== newestLoad.current) return;
      const error = (failure instanceof Error && failure.message) || 'تعذّر الاتصال بالخادم';
      setDue((before) => ({ ...before, state: 'error', error }));
    }
  }

  const reload = useEffectEvent(refresh);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the parcels changed when the key did
  useEffect(() => {
    void reload();
  }, [enabled, reloadKey]);

  return { ...due, refresh: () => void refresh() };
}
