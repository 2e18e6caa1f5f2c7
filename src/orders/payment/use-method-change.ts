import { useEffect, useState } from 'react';
import { api } from '@/core/backend/client';
import type { PaymentMethod } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { methodChange, type PaymentMethodChange } from '@/domain/shipping/payment-method';

interface Wish {
  order: Id;
  /** Missing while the method stays what it is. */
  method?: PaymentMethod;
  currency: string;
  onError: (text: string) => void;
}

interface Answer {
  method: PaymentMethod;
  /** Missing when the server could not tell. */
  change?: PaymentMethodChange;
}

/** What another method does to the fee and the total of a carried order, as the server works it out. */
export function useMethodChange({ order, method, currency, onError }: Wish) {
  const [answer, setAnswer] = useState<Answer>();

  useEffect(() => {
    if (!method) return;
    let isWanted = true;
    api.paymentMethodQuote(order, method).then(
      (quote) => isWanted && setAnswer({ method, change: methodChange(quote, currency) }),
      (failure: Error) => {
        if (!isWanted) return;
        setAnswer({ method });
        onError(failure.message);
      },
    );
    return () => {
      isWanted = false;
    };
  }, [order, method, currency, onError]);

  const counts = answer !== undefined && answer.method === method;
  return { change: counts ? answer.change : undefined, isLoading: method !== undefined && !counts };
}
