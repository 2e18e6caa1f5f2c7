import type { Calls } from '@/core/backend/calls';
import { RefusalError } from '@/core/backend/errors';
import { validDepositPage } from '@/domain/deposits/deposit-page';
import type { Id } from '@/domain/records/vocabulary';
import type { ClubClaim } from '@/domain/records/wallet';

/** Deposits into customers' wallets, and rewards of the club, that the captain hands over. */
export const depositOperations = ({ call, optional }: Calls) => ({
  /** Null when there is no such service for this captain. */
  async investDeposits(state: 'open' | 'done' = 'open', offset = 0) {
    try {
      const page = await optional('captain_invest_deposits', { p_state: state, p_offset: offset });
      return validDepositPage(page) ?? null;
    } catch (failure) {
      if (failure instanceof RefusalError && failure.code === 'OV403') return null;
      throw failure;
    }
  },

  /** The answer is unchecked: a reply that lost its receipt must not read as a failure. */
  confirmInvestDeposit: (id: Id, revision: number, received: number, reason: string | null) =>
    call<unknown>('captain_confirm_invest_deposit', {
      p_id: id,
      p_revision: revision,
      p_received: received,
      p_reason: reason,
    }),

  declineInvestDeposit: (id: Id, revision: number, reason: string) =>
    call<unknown>('captain_decline_invest_deposit', { p_id: id, p_revision: revision, p_reason: reason }),

  clubRewards: async () => (await optional<ClubClaim[] | null>('captain_club_rewards')) ?? null,

  deliverClubReward: (claim: Id, revision: number) =>
    call<ClubClaim>('club_reward_action', { p_claim: claim, p_revision: revision, p_action: 'deliver' }),
});
