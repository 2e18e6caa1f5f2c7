/*
 * Turns payment actions on an order into procedure calls. Confirming and changing carry a request
 * id beside the order, while the quote carries none.
 */
import type { Calls } from '@/core/backend/calls';
import type {
  PaymentAccount,
  PaymentMethod,
  PaymentMethodQuote,
  PaymentResult,
} from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { trimmed } from './parameters';

export const paymentOperations = ({ call, optional }: Calls) => ({
  confirmPayment: (order: Id, request: Id) =>
    call<PaymentResult>('captain_confirm_payment', { p_order: order, p_request: request }),

  paymentMethodQuote: (order: Id, method: PaymentMethod) =>
    call<PaymentMethodQuote>('captain_payment_method_quote', { p_order: order, p_method: method }),

  // The note goes through `trimmed`, so "  " reaches the server as null.
  changePaymentMethod: (order: Id, method: PaymentMethod, note: string | null, request: Id) =>
    call<PaymentResult>('captain_change_payment_method', {
      p_order: order,
      p_method: method,
      p_note: trimmed(note),
      p_request: request,
    }),

  // A server without the procedure gives undefined, which becomes null here, so callers meet one
  // empty value. Other failures still throw.
  paymentAccount: async () => (await optional<PaymentAccount | null>('captain_payment_account')) ?? null,
});
