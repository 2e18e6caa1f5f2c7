/*
 * Wraps the server procedures for carrier companies: their accounts, their parcels, the payments
 * received from them and flags on parcels. The overview and the two lists go through a validator
 * and then `required`, so an answer of the wrong shape ends as an error with an Arabic message.
 * The remaining calls return the server's answer under a declared type, without a check of its
 * shape here.
 */
import type { Calls } from '@/core/backend/calls';
import {
  validCarrierOrders,
  validCarrierOverview,
  validCarrierPayments,
} from '@/domain/carriers/carrier-answers';
import type { CarrierFlagKind, CarrierOrder, CarrierPayment } from '@/domain/records/carrier';
import type { Day, Id } from '@/domain/records/vocabulary';
import { orNull } from './parameters';

export interface CarrierOrderFilters {
  /** "payments" lists parcels of every state. */
  state: 'all' | 'due' | 'in_flight' | 'flagged' | 'received' | 'payments';
  company?: Id | null;
  search?: string | null;
  offset?: number;
}

export interface CarrierPaymentEntry {
  request: Id;
  company: Id;
  receivedOn: Day;
  received: number;
  /** An item without a fee takes the expected one. */
  items: { order_id: Id; fee?: number }[];
  note?: string | null;
}

/** The answer, or an error with `refusal` when the server sent something else. */
function required<Answer>(answer: Answer | undefined, refusal: string): Answer {
  // Only undefined counts as a refusal. A validator that returned null or an empty list to signal
  // a bad answer would pass through here unnoticed.
  if (answer === undefined) throw new Error(refusal);
  return answer;
}

/** Settling with carrier companies what they collected. */
export const carrierOperations = ({ call }: Calls) => ({
  carrierOverview: async () =>
    required(
      validCarrierOverview(await call('captain_carrier_overview')),
      'تعذّر قراءة حسابات الشحن من الخادم',
    ),

  async carrierOrders({ state, company, search, offset }: CarrierOrderFilters) {
    // Each filter goes out with a value, never null or undefined: `{ state: 'payments', company:
    // null }` becomes state 'all', company '', search '' and offset 0.
    const filters = {
      state: state === 'payments' ? 'all' : state,
      company: company || '',
      search: search || '',
      offset: offset || 0,
    };
    return required(
      validCarrierOrders(await call('captain_carrier_orders', { p_filters: filters })),
      'تعذّر قراءة طلبات الشحن من الخادم',
    );
  },

  recordCarrierPayment: ({ request, company, receivedOn, received, items, note }: CarrierPaymentEntry) =>
    call<CarrierPayment>('captain_record_carrier_payment', {
      p_request: request,
      p_company: company,
      p_received_on: receivedOn,
      p_received: received,
      p_items: items,
      p_note: orNull(note),
    }),

  // An absent company is sent as null here, whereas carrierOrders sends '' inside its filters.
  carrierPayments: async (company?: Id | null, offset = 0) =>
    required(
      validCarrierPayments(
        await call('captain_carrier_payments', { p_company: orNull(company), p_offset: offset }),
      ),
      'تعذّر قراءة دفعات الشحن من الخادم',
    ),

  carrierPayment: (id: Id) => call<CarrierPayment>('captain_carrier_payment', { p_id: id }),

  // The reason goes out exactly as typed, spaces included; the caller does any trimming.
  voidCarrierPayment: (id: Id, reason: string) =>
    call<CarrierPayment>('captain_void_carrier_payment', { p_id: id, p_reason: reason }),

  flagCarrierOrder: (order: Id, kind: CarrierFlagKind, note: string) =>
    call<CarrierOrder>('captain_flag_carrier_order', { p_order: order, p_kind: kind, p_note: note }),

  clearCarrierFlag: (order: Id, note?: string | null) =>
    call<CarrierOrder>('captain_clear_carrier_flag', { p_order: order, p_note: orNull(note) }),
});
