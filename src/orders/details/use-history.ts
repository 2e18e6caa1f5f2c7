import { useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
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
  /** How often the captain has asked. */
  const [asked, setAsked] = useState(0);
  const [shown, setShown] = useState(PAGE);
  const isOpen = asked > 0;
  const { answer, error } = useAnswer(isOpen && !readonly ? `${order} ${asked}` : null, () =>
    api.history(order),
  );
  const history: OrderHistory = {
    isOpen,
    events: answer && [...answer].reverse(),
    shown,
    error: isOpen && readonly ? 'سجل الطلب غير متاح دون اتصال' : error,
  };

  return {
    history,
    load: () => {
      setAsked(asked + 1);
      setShown(PAGE);
    },
    showOlder: () => setShown(shown + PAGE),
  };
}
