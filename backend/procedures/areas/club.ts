/*
 * Lists the calling captain's reward claims and hands a reward over, leaving the checks on
 * revision, stage and stock to handOverReward.
 */
import type { ClubClaim } from '@/domain/records/wallet';
import { handOverReward } from '../../rules/rewards';
import type { ClaimRow } from '../../world/rows';
import { id, oneOf, whole } from '../parameters';
import { type Procedures, procedure } from '../procedure';

/**
 * Takes the captain's id out of the row, so it does not reach the answer.
 */
const claimView = ({ captain_id: _captain, ...claim }: Readonly<ClaimRow>): ClubClaim => claim;

export const club: Procedures = {
  captain_club_rewards: procedure({}, ({ world, captain }) =>
    world.claims.where((claim) => claim.captain_id === captain.id).map(claimView),
  ),

  club_reward_action: procedure(
    { p_claim: id, p_revision: whole(), p_action: oneOf('deliver') },
    ({ world, captain }, { p_claim, p_revision }) =>
      claimView(handOverReward(world, captain, p_claim, p_revision)),
  ),
};
