import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { PaymentAccount } from '@/domain/records/order';

/** The captain's own account for transfers: undefined until it is known, null without one. */
export const usePaymentAccount = (): PaymentAccount | null | undefined =>
  useAnswer('account', () => api.paymentAccount().catch(() => null)).answer;
