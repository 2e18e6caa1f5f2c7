/*
 * Lets a captain see their workbench, list candidates for an order, and offer, answer or withdraw
 * a handoff. Orders are looked up through ownOrder and existing handoffs through pendingHandoff,
 * both with the calling captain, before the rules act on them. An offer is keyed by p_id, which
 * also becomes the id of the handoff.
 */
import {
  decideHandoff,
  handoffCandidates,
  offerHandoff,
  pendingHandoff,
  workbench,
} from '../../rules/orders/handoffs';
import { ownOrder } from '../../rules/orders/orders';
import { flag, id, note } from '../parameters';
import { onceEach, type Procedures, procedure } from '../procedure';

export const handoffs: Procedures = {
  captain_workbench: procedure({}, ({ world, captain }) => workbench(world, captain)),

  captain_handoff_candidates: procedure({ p_order: id }, ({ world, captain }, { p_order }) =>
    handoffCandidates(world, captain, ownOrder(world, captain, p_order)),
  ),

  captain_handoff_offer: onceEach(
    'p_id',
    { p_id: id, p_order: id, p_to: id, p_note: note },
    ({ world, captain }, { p_id, p_order, p_to, p_note }) => {
      offerHandoff(world, captain, ownOrder(world, captain, p_order), { id: p_id, to: p_to, note: p_note });
      return null;
    },
  ),

  captain_handoff_decide: procedure(
    { p_handoff: id, p_accept: flag, p_note: note },
    ({ world, captain }, { p_handoff, p_accept }) => {
      // 'to_id' looks the caller up as the receiving side, so the offering captain cannot accept
      // their own handoff.
      decideHandoff(world, pendingHandoff(world, p_handoff, 'to_id', captain), p_accept);
      return null;
    },
  ),

  captain_handoff_withdraw: procedure({ p_handoff: id }, ({ world, captain }, { p_handoff }) => {
    // 'from_id' reverses the sides: withdrawing belongs to the captain who made the offer.
    const handoff = pendingHandoff(world, p_handoff, 'from_id', captain);
    world.handoffs.update(handoff.id, { status: 'withdrawn' });
    return null;
  }),
};
