import { useEffect, useState } from 'react';
import { api } from '@/core/backend/client';
import type { PaymentAccount } from '@/domain/records/order';

/** The captain's own account for transfers: undefined until it is known, null without one. */
export function usePaymentAccount(): PaymentAccount | null | undefined {
  const [account, setAccount] = useState<PaymentAccount | null>();
  useEffect(() => {
    let isWanted = true;
    api
      .paymentAccount()
      .catch(() => null)
      .then((found) => isWanted && setAccount(found));
    return () => {
      isWanted = false;
    };
  }, []);
  return account;
}
