/*
 * Lists withdrawals and moves them on by stage, cancellation, assignment or delivery. Delivery
 * chooses between two procedures, depending on whether the record has a usable revision.
 */
import type { Calls } from '@/core/backend/calls';
import type { Id } from '@/domain/records/vocabulary';
import type { Withdrawal, WithdrawalPage, WithdrawalStage, WithdrawalState } from '@/domain/records/wallet';
import { trimmed } from './parameters';

/**
 * Accepts 0. Null, undefined, -1, 1.5 and the text "3" are no revisions, and with them
 * `deliverWithdrawal` takes the procedure that has no revision parameter.
 */
const isRevision = (revision: unknown) => Number.isInteger(revision) && Number(revision) >= 0;

/** Marketers' withdrawals, which the captain pays out in cash. */
export const withdrawalOperations = ({ call, optional }: Calls) => ({
  async pickups(state: 'all' | WithdrawalState, offset = 0) {
    const page = await optional<WithdrawalPage | null>('captain_pickups', {
      p_state: state,
      p_offset: offset,
    });
    // Undefined means that there is no usable list; an empty page is still returned as a page.
    return Array.isArray(page?.rows) ? page : undefined;
  },

  withdrawalStage: (id: Id, stage: WithdrawalStage, note?: string | null) =>
    call<unknown>('captain_withdrawal_stage', { p_id: id, p_stage: stage, p_note: trimmed(note) }),

  // A blank reason is sent as '', not as null.
  cancelWithdrawal: (id: Id, reason: string) =>
    call<unknown>('captain_cancel_withdrawal', { p_id: id, p_reason: reason.trim() }),

  async withdrawalPeers() {
    const peers = await call<{ id: Id; name: string }[] | null>('captain_withdrawal_peers');
    // Turns a null answer into an empty list. A missing procedure still throws, because this goes
    // through `call`.
    return Array.isArray(peers) ? peers : [];
  },

  assignWithdrawal: (id: Id, captain: Id, note: string) =>
    call<unknown>('captain_assign_withdrawal', { p_id: id, p_captain: captain, p_note: note.trim() }),

  /** Guarded by the revision that the captain saw, where the record has one. */
  deliverWithdrawal: (id: Id, expectedNet: number, revision?: number | null) =>
    isRevision(revision)
      ? call<Withdrawal>('captain_confirm_pickup', {
          p_id: id,
          p_expected_net: expectedNet,
          p_revision: revision,
        })
      : call<Withdrawal>('captain_deliver_withdrawal', { p_id: id, p_expected_net: expectedNet }),
});
