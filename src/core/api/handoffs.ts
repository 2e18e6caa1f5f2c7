/*
 * Covers the offer of an order to another captain, the decision on it and its withdrawal. The
 * caller supplies the id of the offer, and notes are trimmed, with blank ones sent as null.
 */
import type { Calls } from '@/core/backend/calls';
import type { HandoffCandidate } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { trimmed } from './parameters';

/** Handing an order over to another captain. */
export const handoffOperations = ({ call }: Calls) => ({
  handoffCandidates: (order: Id) =>
    call<HandoffCandidate[]>('captain_handoff_candidates', { p_order: order }),

  offerHandoff: (id: Id, order: Id, to: Id, note?: string | null) =>
    call<unknown>('captain_handoff_offer', { p_id: id, p_order: order, p_to: to, p_note: trimmed(note) }),

  // Leaving out the note gives '', which is sent as null.
  decideHandoff: (handoff: Id, accept: boolean, note = '') =>
    call<unknown>('captain_handoff_decide', { p_handoff: handoff, p_accept: accept, p_note: trimmed(note) }),

  withdrawHandoff: (handoff: Id) => call<unknown>('captain_handoff_withdraw', { p_handoff: handoff }),
});
