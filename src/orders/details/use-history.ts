import { useState } from 'react';
import { api } from '@/core/backend/client';
import type { OrderEvent } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';

const PAGE = 50;

export interface OrderHistory {
  isOpen: boolean;
  /** The last event first; undefined until it was loaded once. */
  events?: readonly OrderEvent[];
  /** How many events show. */
  shown: number;
  error: string;
}

/** The order's events, loaded when the captain asks for them. */
export function useHistory(order: Id, readonly: boolean) {
  const [history, setHistory] = useState<OrderHistory>({ isOpen: false, shown: PAGE, error: '' });
  const change = (part: Partial<OrderHistory>) => setHistory((known) => ({ ...known, ...part }));

  const load = () => {
    if (readonly) return change({ isOpen: true, error: 'سجل الطلب غير متاح دون اتصال' });
    change({ isOpen: true, error: '', shown: PAGE });
    api.history(order).then(
      (events) => change({ events: [...events].reverse() }),
      (failure: Error) => change({ error: failure.message }),
    );
  };
  const showOlder = () => setHistory((known) => ({ ...known, shown: known.shown + PAGE }));

  return { history, load, showOlder };
}
