/*
 * Sends the steps of an order that travels with a carrier, from contact and handoff to delivery,
 * return or reassignment, and handles the stock, fees and settings around them. Nothing here
 * remembers or checks the stage of an order: a method makes one procedure call, and a refusal by
 * the server rejects it. Notes are trimmed, and blank ones go out as null.
 */
import type { Calls } from '@/core/backend/calls';
import type {
  CarrierStock,
  CompanyFeeSet,
  FeeBand,
  LossBearer,
  ReassignCandidates,
  ShippingArea,
  ShippingCompany,
  ShippingDueRow,
} from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { orNull, trimmed } from './parameters';

export type ContactOutcome = 'no_answer' | 'closed' | 'other' | 'confirmed' | 'cancel' | 'reopen';

/**
 * A change names areas by id and carries their two day fields; the other fields of an area are not
 * part of it.
 */
export interface ShippingSettingsChange {
  areas: Pick<ShippingArea, 'area_id' | 'pickup_days' | 'return_days'>[];
}

type Note = string | null | undefined;

/** Orders that travel with a carrier company. */
export const shippingOperations = ({ call }: Calls) => ({
  shippingCompanies: () => call<ShippingCompany[]>('shipping_company_lookup'),

  // Both flags default to false, so leaving them out tells the server that neither the information
  // nor the amount is right. A caller has to pass true for what was checked.
  shippingContact: (
    order: Id,
    outcome: ContactOutcome,
    note?: Note,
    isInfoRight = false,
    isAmountRight = false,
  ) =>
    call<unknown>('shipping_contact', {
      p_order: order,
      p_outcome: outcome,
      p_note: trimmed(note),
      p_info_ok: isInfoRight,
      p_amount_ok: isAmountRight,
    }),

  // The receipt is named by its id, so the photo needs one before the handoff. A blank waybill
  // goes out as '', unlike a blank note, which becomes null.
  shippingHandoff: (order: Id, waybill: string, receipt: Id, note?: Note) =>
    call<unknown>('shipping_handoff', {
      p_order: order,
      p_waybill: waybill.trim(),
      p_receipt: receipt,
      p_note: trimmed(note),
    }),

  // Takes only these three stages; delivery and the start of a return have procedures of their
  // own.
  shippingProgress: (order: Id, stage: 'in_transit' | 'arrived' | 'delivery_failed', note?: Note) =>
    call<unknown>('shipping_progress', { p_order: order, p_stage: stage, p_note: trimmed(note) }),

  shippingDeliver: (order: Id, note?: Note) =>
    call<unknown>('shipping_deliver', { p_order: order, p_note: trimmed(note) }),

  shippingStartReturn: (order: Id, note?: Note) =>
    call<unknown>('shipping_start_return', { p_order: order, p_note: trimmed(note) }),

  shippingReceiveReturn: (order: Id, bearer: LossBearer, loss: number, note?: Note) =>
    call<unknown>('shipping_receive_return', {
      p_order: order,
      p_bearer: bearer,
      p_loss: loss,
      p_note: trimmed(note),
    }),

  captainShippingStock: (company?: Id | null) =>
    call<CarrierStock>('captain_shipping_stock', { p_company: orNull(company) }),

  captainShippingFees: () => call<CompanyFeeSet[]>('captain_shipping_fees'),

  /** Without an area these are the company's general bands. */
  captainSaveShippingFees: (company: Id, area: Id | null, tiers: FeeBand[]) =>
    call<CompanyFeeSet[]>('captain_save_shipping_fees', {
      p_company: company,
      p_area: orNull(area),
      p_tiers: tiers,
    }),

  shippingReassignCandidates: (order: Id) =>
    call<ReassignCandidates>('shipping_reassign_candidates', { p_order: order }),

  // The answer can be null, and it is passed on that way, so callers have to handle null as well
  // as an empty list.
  captainShippingDue: () => call<ShippingDueRow[] | null>('captain_shipping_due'),

  /** Saves the change when there is one; gives the settings as they then are. */
  captainShippingSettings: (save?: ShippingSettingsChange | null) =>
    call<{ areas: ShippingArea[] }>('captain_shipping_settings', { p_save: save ?? null }),

  // Both orders have the same type, so the compiler does not notice when they are swapped: the
  // source comes first.
  shippingReassign: (source: Id, target: Id, note?: Note) =>
    call<unknown>('shipping_reassign', { p_source: source, p_target: target, p_note: trimmed(note) }),
});
